/*
 * Fires the sniper's shot and keeps the laser sight on the gun. OnUpdate shows the sight only
 * while the aim track has an entry, and moves it with the bones.
 */
#include "weapons/guns/SniperGunPlayer.h"

#include "engine/SceneObject.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

void SniperGunPlayer::OnInit(WeaponProfile& profile, PlayerMain& player) {
  ProjectileGun::OnInit(profile, player);
  boneOriginGun = bone1;
  boneLaser = player._PlayerSpine->FindBone("laser");
}

void SniperGunPlayer::OnUpdate(float /*deltaTime*/) {
  lineLaserSniper->Switch(bool(player->_PlayerSpine->GetEntry(PlayerSpine::TRACK_AIM)));
  lineLaserSniper->SetPosition(boneLaser.position());
  lineLaserSniper->SetRotation(AngleOf(bone1.position() - bone2.position()));
}

// Updates are for the gun in use, so the sight would stay lit if it were not switched off here.
void SniperGunPlayer::OnRelease() { lineLaserSniper->Switch(false); }

void SniperGunPlayer::OnShootBullet() {
  Fire(Aim(), &SyncKorrinState::SendRpc_CreateSniper, &BulletManager::CreateSniper);
  cacheGunProfile->SpendBullet();
}

}  // namespace game
