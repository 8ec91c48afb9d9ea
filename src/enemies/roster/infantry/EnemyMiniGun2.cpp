/*
 * Fires from two cannons, each on its own clip event, and repeats the attack clip by modeLv. Both
 * shots go through Fire, which aims along the cannon itself and not at the player.
 */
#include "enemies/roster/infantry/EnemyMiniGun2.h"

#include <algorithm>

#include "gameplay/GameManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kBulletSpeed = 7;     // times his own
constexpr float kFastestBullet = 16;  // units/s
constexpr float kBulletScale = 0.7f;

}  // namespace

void EnemyMiniGun2::AtCreation() {
  Infantry::AtCreation();
  muzzle2_ = skeletonAnimation->FindBone(strBoneGuntip3);
  barrel2_ = skeletonAnimation->FindBone(strBoneGuntip4);
}

bool EnemyMiniGun2::EnterAttack() {
  // Out of view he refuses the attack and stays in his state.
  if (isInCamera) Enter(Attack);
  return isInCamera;
}

void EnemyMiniGun2::OnEvent(TrackEntry&, const std::string& name) {
  if (name == "shoot1") Fire(muzzle_, barrel_);
  if (name == "shoot2") Fire(muzzle2_, barrel2_);
}

void EnemyMiniGun2::Fire(const engine::Bone& muzzle, const engine::Bone& barrel) {
  // A Speed of 2 gives 14 units/s; a Speed of 3 would give 21 and is held at 16. The direction
  // runs from barrel to muzzle.
  Game().bulletManager->CreateBulletBeSung(
      std::min(kBulletSpeed * cacheEnemy->Speed, kFastestBullet), cacheEnemy->Damage,
      muzzle.position(), muzzle.position() - barrel.position(), kBulletScale);
}

void EnemyMiniGun2::OnComplete(TrackEntry& entry) {
  Infantry::OnComplete(entry);
  if (NumberOf(entry) == Attack) RepeatAttack(modeLv + 1);
}

}  // namespace game
