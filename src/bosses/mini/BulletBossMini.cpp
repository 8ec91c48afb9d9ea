/*
 * Sparks at what it meets and ends only where `HurtKorrin` reports a hit.
 */
#include "bosses/mini/BulletBossMini.h"

#include "bosses/parts/HurtKorrin.h"
#include "engine/physics/Collider.h"

namespace game {
namespace {

constexpr int kSparks = 3;

}  // namespace

void BulletBossMini::InitObject() {
  Bullet::InitObject();
  grazed_ = nullptr;
}

void BulletBossMini::Meet(Collider& other) {
  // The last collider touched is skipped, so it sparks once.
  if (grazed_.get() == &other || IsUnseen(other)) return;
  grazed_ = other;
  ShowHit(kSparks);
  if (HurtKorrin(other, Damage)) object().Switch(false);
}

}  // namespace game
