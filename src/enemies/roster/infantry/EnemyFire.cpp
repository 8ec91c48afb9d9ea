/*
 * Ties a flame to the muzzle: OpenFire lights it, OnUpdate moves it along, and the end of the
 * burst, death or disabling puts it out.
 */
#include "enemies/roster/infantry/EnemyFire.h"

namespace game {

EnemyFire::EnemyFire() : Gunner(SharedStates<EState>()) { entryWay_ = {1, 3}; }

void EnemyFire::OnUpdate(float deltaTime) {
  Gunner::OnUpdate(deltaTime);
  if (flame->isInit) flame->OnUpdate(muzzle_.position(), muzzle_.rotation());
}

void EnemyFire::OpenFire() {
  Gunner::OpenFire();
  flame->Active(cacheEnemy->Damage, muzzle_.position(), muzzle_.rotation());
}

void EnemyFire::OnComplete(TrackEntry& entry) {
  Gunner::OnComplete(entry);
  // The limit grows with modeLv: 4 at level 0, 8 at level 2.
  if (NumberOf(entry) == Attack && !GoOnFiring(Attack, 4 + 2 * modeLv)) flame->Off();
}

void EnemyFire::Die(bool isKorrin) {
  flame->Off();
  Gunner::Die(isKorrin);
}

void EnemyFire::Disable() {
  Gunner::Disable();
  if (flame) flame->Off();
}

}  // namespace game
