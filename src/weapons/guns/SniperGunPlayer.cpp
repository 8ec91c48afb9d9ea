#include "weapons/guns/SniperGunPlayer.h"

#include "multiplayer/sync/SyncKorrinState.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

void SniperGunPlayer::OnInit(WeaponProfile& profile, PlayerMain& player) {
  ProjectileGun::OnInit(profile, player);
  boneOriginGun = bone1;
}

void SniperGunPlayer::OnShootBullet() {
  Fire(Aim(), &SyncKorrinState::SendRpc_CreateSniper, &BulletManager::CreateSniper);
  cacheGunProfile->SpendBullet();
}

}  // namespace game
