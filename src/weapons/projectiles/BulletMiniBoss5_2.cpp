#include "weapons/projectiles/BulletMiniBoss5_2.h"

namespace game {

void BulletMiniBoss5_2::Meet(Collider& other) {
  if (IsKorrin(other) && !IsUnseen(other)) Hurt(other, EWeapon::NONE);
  constexpr int kSparks = 3;
  ShowHit(kSparks);
  object().Switch(false);
}

}  // namespace game
