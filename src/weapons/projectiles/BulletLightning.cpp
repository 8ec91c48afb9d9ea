/*
 * Flies straight until it hits something or has spent five seconds out of view.
 */
#include "weapons/projectiles/BulletLightning.h"

#include "engine/SceneObject.h"
#include "fx/FxManager.h"

namespace game {

void BulletLightning::Init(float damage, float speed, Vec2 pos, Vec2 direction) {
  constexpr float kTimeOutOfView = 5;  // s
  counter_time_hide = kTimeOutOfView;
  SetValue(pos, direction, damage, speed);
}

void BulletLightning::OnUpdate(float deltaTime) {
  if (!isInit) return;
  // Coming back into view stops the count but does not refill it.
  if (!IsInView()) counter_time_hide -= deltaTime;
  if (counter_time_hide <= 0) return object().Switch(false);
  // Normalized, so the length of the given direction does not change the speed.
  Fly(Direction.Normalized() * (Speed * deltaTime));
}

void BulletLightning::Meet(Collider& other) {
  if (IsKorrin(other)) {
    if (IsUnseen(other)) return;
    Hurt(other, EWeapon::NONE);
  }
  fx().ShowEffNoBulletLightning(object().position(), {2, 2});
  object().Switch(false);
}

}  // namespace game
