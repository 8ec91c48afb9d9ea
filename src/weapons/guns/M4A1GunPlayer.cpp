/*
 * Fires one bullet along the aim and tells the other players of it.
 */
#include "weapons/guns/M4A1GunPlayer.h"

#include "multiplayer/sync/SyncKorrinState.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

void M4A1GunPlayer::OnShootBullet() {
  Fire(Aim(), &SyncKorrinState::SendRpc_CreateM4A1, &BulletManager::CreateM4A1);
}

}  // namespace game
