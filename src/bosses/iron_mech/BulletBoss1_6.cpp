/*
 * Flies a volley bullet through the base class, slows it after each step, and ends it at the first
 * collider that isn't passed over.
 */
#include "bosses/iron_mech/BulletBoss1_6.h"

#include "engine/motion/Smoothing.h"

namespace game {
namespace {

constexpr float kSlowingTime = 2;  // s
constexpr int kBurst = 5;

}  // namespace

void BulletBoss1_6::SetValue(Vec2 pos, Vec2 direction, float damage, float speed) {
  Bullet::SetValue(pos, direction, damage, speed);
  // A launch at 8 eases toward 4. The smoothing rate must start from zero for each new shot.
  lateSpeed_ = speed / 2;
  smoothVelo_ = 0;
}

void BulletBoss1_6::OnUpdate(float deltaTime) {
  Bullet::OnUpdate(deltaTime);
  Speed = Smoothed(Speed, lateSpeed_, smoothVelo_, kSlowingTime, kAnySpeed, deltaTime);
}

void BulletBoss1_6::Meet(Collider& other) {
  if (IsUnseen(other)) return;
  Hurt(other, EWeapon::NONE);
  ShowHit(kBurst);
  object().Switch(false);
}

}  // namespace game
