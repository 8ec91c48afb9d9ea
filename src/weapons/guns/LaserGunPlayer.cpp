/*
 * Sets up the beam gun and charges one bullet a tick, while StreamGun places and switches the
 * beam.
 */
#include "weapons/guns/LaserGunPlayer.h"

#include "engine/SceneObject.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/PlayerMain.h"
#include "weapons/guns/LineLaserPlayer.h"

namespace game {

LaserGunPlayer::LaserGunPlayer()
    : StreamGun("Laser", &SyncKorrinState::SendRpc_LaserGun_ChangeFireActiveStatus,
                &SyncKorrinState::SendRpc_LaserGun_ChangeFirePos) {}

void LaserGunPlayer::OnInit(WeaponProfile& profile, PlayerMain& player) {
  StreamGun::OnInit(profile, player);
  // Without this the beam would hurt nobody and take its look from the saved profile.
  ObjectFire->Find<LineLaserPlayer>()->player = player;
}

void LaserGunPlayer::OnCreateBullet() {
  if (Tick()) cacheGunProfile->SpendBullet();
}

}  // namespace game
