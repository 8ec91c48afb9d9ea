/*
 * Flies straight for three seconds, in view or out of it, unless it meets something first. Init
 * sets life, size and sound, then arms it through SetValue.
 */
#include "weapons/projectiles/BulletBeSung.h"

#include "engine/SceneObject.h"
#include "fx/AudioController.h"

namespace game {

void BulletBeSung::Init(float speed, float damage, float scale, Vec2 pos, Vec2 direction) {
  constexpr float kLifetime = 3;  // s
  constexpr float kVolume = 0.5f;
  coolDownHide = kLifetime;
  object().SetLocalScale({scale, scale});
  AudioController::Instance().PlaySound(clip, kVolume);
  SetValue(pos, direction, damage, speed);
}

void BulletBeSung::OnUpdate(float deltaTime) {
  if (!isInit) return;
  coolDownHide -= deltaTime;
  if (coolDownHide <= 0) return object().Switch(false);
  Fly(object().right() * (Speed * deltaTime));
}

// Whatever reaches this ends the shot with sparks, but only soldiers lose health.
void BulletBeSung::Meet(Collider& other) {
  if (IsKorrin(other)) Hurt(other, EWeapon::NONE);
  constexpr int kSparks = 3;
  ShowHit(kSparks);
  object().Switch(false);
}

}  // namespace game
