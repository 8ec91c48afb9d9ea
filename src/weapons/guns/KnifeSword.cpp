#include "weapons/guns/KnifeSword.h"

#include "engine/World.h"

namespace game {
namespace {

constexpr float kTimeBetweenCuts = 0.2f;  // s, whoever they hit
constexpr float kShare = 0.1f;            // of the sword's damage

}  // namespace

void KnifeSword::TriggerHeld(Collider& other) {
  if (LevelTime() - timecounter <= kTimeBetweenCuts) return;
  if (Cut(other, kShare, EWeapon::SWORD)) timecounter = LevelTime();
}

}  // namespace game
