#include "enemies/roster/infantry/EnemyAkm.h"

namespace game {
namespace {

constexpr int kBullet = 9;  // the rifle's, among the enemies' bullets

}  // namespace

void EnemyAkm::OnEvent(TrackEntry&, const std::string& name) {
  if (name.starts_with("shoot")) ShootBullet(kBullet);
}

void EnemyAkm::OnComplete(TrackEntry& entry) {
  Gunner::OnComplete(entry);
  if (NumberOf(entry) == Attack) GoOnFiring(Attack, modeLv + 1);
}

}  // namespace game
