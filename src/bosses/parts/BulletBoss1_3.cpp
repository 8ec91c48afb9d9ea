#include "bosses/parts/BulletBoss1_3.h"

#include "bosses/parts/HurtKorrin.h"

namespace game {
namespace {

constexpr int kBurst = 3;

}  // namespace

void BulletBoss1_3::Meet(Collider& other) {
  if (IsUnseen(other)) return;
  HurtKorrin(other, Damage);
  ShowHit(kBurst);
  object().Switch(false);
}

}  // namespace game
