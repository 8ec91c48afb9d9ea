/*
 * Passes the aim on to `Fire` with the sending and creating methods for ice.
 */
#include "weapons/guns/IceGunPlayer.h"

#include "multiplayer/sync/SyncKorrinState.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

void IceGunPlayer::OnShootBullet() {
  Fire(Aim(), &SyncKorrinState::SendRpc_CreateICE, &BulletManager::CreateICE);
}

}  // namespace game
