#include "weapons/projectiles/BulletMiniBoss5_2.h"

namespace game {

// It may be fired from outside the view; only once it was seen does leaving the view end it.
void BulletMiniBoss5_2::InitObject() {
  Bullet::InitObject();
  useByBoss = true;
}

void BulletMiniBoss5_2::OnUpdate(float deltaTime) {
  if (IsInView()) useByBoss = false;
  Bullet::OnUpdate(deltaTime);
}

void BulletMiniBoss5_2::Meet(Collider& other) {
  if (IsKorrin(other) && !IsUnseen(other)) Hurt(other, EWeapon::NONE);
  constexpr int kSparks = 3;
  ShowHit(kSparks);
  object().Switch(false);
}

}  // namespace game
