/*
 * Shoots a shell through `Fire` and then takes one round from the magazine.
 */
#include "weapons/guns/Fc10GunPlayer.h"

#include "multiplayer/sync/SyncKorrinState.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

void Fc10GunPlayer::OnShootBullet() {
  Fire(Aim(), &SyncKorrinState::SendRpc_CreateBulletFc, &BulletManager::CreateBulletFc);
  // One round for each call, whatever becomes of the shell.
  cacheGunProfile->SpendBullet();
}

}  // namespace game
