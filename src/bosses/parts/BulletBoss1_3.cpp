#include "bosses/parts/BulletBoss1_3.h"

namespace game {
namespace {

constexpr int kBurst = 3;

}  // namespace

// Like all that the snowball boss does, it also hits whom nobody sees.
void BulletBoss1_3::Meet(Collider& other) {
  if (IsKorrin(other)) Hurt(other, EWeapon::NONE);
  ShowHit(kBurst);
  object().Switch(false);
}

}  // namespace game
