/*
 * Drops a bomb at constant speed and deals its damage when it is switched off. Create arms it, and
 * UpdateBomb moves it only while it is armed. Whatever ends the fall needs to do no more than
 * switch the object off.
 */
#include "player/unused/BombSupport.h"

#include "core/persistence/ProfileManager.h"
#include "gameplay/GameMode.h"
#include "player/BombAirplaneSkillProfile.h"
#include "weapons/projectiles/Blast.h"

namespace game {
namespace {

constexpr float kFallSpeed = 5;  // units/s
constexpr float kRadius = 3;     // units
constexpr float kTutorialDamage = 70;

}  // namespace

void BombSupport::Create(Vec2 position) {
  object().SetPosition(position);
  object().Switch(true);
  isInit = true;
}

void BombSupport::UpdateBomb(float deltaTime) {
  if (isInit) object().SetPosition(object().position() - Vec2{0, kFallSpeed * deltaTime});
}

void BombSupport::WhenSwitchedOff() {
  // Reading the flag also clears it, so one fall gives one blast, and a bomb that was never armed
  // gives none.
  if (!std::exchange(isInit, false) || world().isClosing()) return;
  const float damage = GameMode::Instance().IsTutorial()
                           ? kTutorialDamage
                           : ProfileManager::bombAirplaneSkillProfile->Damaged();
  ForEachInBlast(object().position(), kRadius, layermask, [damage](const SceneObject& target) {
    if (const Ref<IHealth> victim = FindTargetInView(target))
      victim->AddHealthPoint(-damage, EWeapon::BOMB);
  });
}

}  // namespace game
