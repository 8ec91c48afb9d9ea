/*
 * Fires one grenade along the aim and tells the other players of it.
 */
#include "weapons/guns/MglGunPlayer.h"

#include "multiplayer/sync/SyncKorrinState.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

void MglGunPlayer::OnShootBullet() {
  Fire(Aim(), &SyncKorrinState::SendRpc_CreateMGL140, &BulletManager::CreateMGL140);
}

}  // namespace game
