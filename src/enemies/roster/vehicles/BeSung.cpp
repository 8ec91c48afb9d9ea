/*
 * Gives the walking gun its one barrel, fires a shell along it at each event of the skeleton,
 * whatever its name, and decides how long an attack goes on.
 */
#include "enemies/roster/vehicles/BeSung.h"

#include "gameplay/GameManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kFastestShell = 20;  // units/s
constexpr float kShellSize = 2;

}  // namespace

void BeSung::AtCreation() {
  WalkingGun::AtCreation();
  gun_ = {*skeletonAnimation, strBoneGun1, strBoneGun2};
}

void BeSung::OnEvent(TrackEntry&, const std::string&) {
  Game().bulletManager->CreateBulletBeSung(ShellSpeed(kFastestShell), cacheEnemy->Damage,
                                           gun_.position(), gun_.direction(), kShellSize);
}

bool BeSung::GoesOnFiring() {
  // With `modeLv` 0 the attack ends once `attackCount` is 1, with 2 once it is 3.
  if (attackCount > modeLv) return false;
  FacePlayer();
  return true;
}

}  // namespace game
