/*
 * Flies a grenade straight ahead while its look wobbles and grows. Every ending, be it a hit, old
 * age or leaving the view, just switches the object off, and WhenSwitchedOff turns that into the
 * explosion.
 */
#include "weapons/projectiles/BulletMGL140.h"

#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "fx/FxManager.h"
#include "gameplay/GameState.h"
#include "weapons/projectiles/Blast.h"

namespace game {
namespace {

constexpr float kStartScale = 0.6f;
constexpr float kGrowthDistance = 0.5f;  // units from the muzzle
constexpr float kGrowthSpeed = 10;       // of the scale, each second

}  // namespace

void BulletMGL140::Launch(int rank) {
  for (int i = 0; i < std::ssize(bullets); ++i) bullets[i]->Switch(i == rank);
  // The curves list must not be empty, since OnUpdate reads it with at().
  curveId = RandomBelow(0, static_cast<int>(curves.size()));
  object().SetLocalScale({kStartScale, kStartScale});
  tfChild->SetLocalPosition({});
  posBegin = object().position();
}

void BulletMGL140::OnUpdate(float deltaTime) {
  if (!isInit) return;
  Shell::OnUpdate(deltaTime);
  // The base update may have ended the flight, so isInit is asked again.
  if (!isInit || GameState() == EGamePlay::PAUSE) return;
  counter_time_hide += deltaTime;
  if (counter_time_hide >= kLifetime) return object().Switch(false);
  if (Distance(object().position(), posBegin) > kGrowthDistance) {
    // From 0.6 at 10 a second, full size takes 0.04 s.
    const float scale = std::min(object().localScale().x + kGrowthSpeed * deltaTime, 1.0f);
    object().SetLocalScale({scale, scale});
  }
  // Only the child with the looks sways; the grenade itself keeps its straight line.
  tfChild->SetLocalPosition({0, curves.at(curveId).At(counter_time_hide)});
  Fly(Direction * (Speed * deltaTime));
  if (!IsInView()) object().Switch(false);
}

void BulletMGL140::Meet(Collider& other) {
  const std::string& tag = TagOf(other);
  if (tag == TagString::ENEMY || tag == TagString::GROUND || tag == TagString::EXPLOSIVE ||
      IsArmoured(other))
    object().Switch(false);
}

void BulletMGL140::WhenSwitchedOff() {
  // Clearing isInit here allows one explosion a launch, and none for a copy that was never
  // launched. Nothing explodes while the world closes.
  if (std::exchange(isInit, false) && !world().isClosing()) Explode();
  Shell::WhenSwitchedOff();
}

void BulletMGL140::Explode() {
  fx().ShowFxNo01(object().position(), 1);
  ForEachInBlast(object().position(), Radis_Damage, maskEnemy, [this](const SceneObject& target) {
    const Ref<IHealth> victim = FindTargetInView(target);
    if (!victim) return;
    if (isCritical) fx().CreateCritical(target.position());
    victim->AddHealthPoint(-Damaged, EWeapon::MGL140);
  });
}

}  // namespace game
