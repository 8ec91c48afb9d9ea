/*
 * Hands the aim, the sending method and the creating method for this gun's bullet to `Fire`, which
 * does the rest.
 */
#include "weapons/guns/Ct9GunPlayer.h"

#include "multiplayer/sync/SyncKorrinState.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

void Ct9GunPlayer::OnShootBullet() {
  Fire(Aim(), &SyncKorrinState::SendRpc_CreateBulletCt9, &BulletManager::CreateBulletCt9);
}

}  // namespace game
