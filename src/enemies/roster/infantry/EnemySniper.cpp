/*
 * Puts a bolt clip before the burst: BeginAttack plays it, and its end raises the gun.
 */
#include "enemies/roster/infantry/EnemySniper.h"

namespace game {
namespace {

constexpr int kBullet = 12;

}  // namespace

EnemySniper::EnemySniper() : Gunner(SharedStates<EState>()) { entryWay_ = {3, 4}; }

void EnemySniper::Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) {
  Gunner::Init(std::move(enemyDataInfo));
  // One who does not move settles at once, seated or standing by chance.
  if (cacheEnemyData->ismove) return;
  isSit_ = Chance(1, 2);
  HoldPlace();
}

void EnemySniper::OnEvent(TrackEntry&, const std::string& name) {
  if (name.starts_with("shoot")) ShootBullet(kBullet);
}

void EnemySniper::OnComplete(TrackEntry& entry) {
  Gunner::OnComplete(entry);
  // The gun stays down if the attack was called off meanwhile.
  if (NumberOf(entry) == Attack_LenDan && isAttack) RaiseGun();
  if (NumberOf(entry) == Attack) GoOnFiring(Attack, modeLv + 1);
}

void EnemySniper::Freeze() {
  Gunner::Freeze();
  SetEmptyAnim(kAiming, 0);
  SetEmptyAnim(kFiring, 0);
  StartOver();
}

}  // namespace game
