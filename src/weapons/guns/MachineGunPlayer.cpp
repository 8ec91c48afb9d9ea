/*
 * Fires two barrels in turn. On the ground OnShootBullet and OnShootBullet2 serve one muzzle each;
 * in the air OnShootBullet fires both, the second half a reload time later.
 */
#include "weapons/guns/MachineGunPlayer.h"

#include "multiplayer/sync/SyncKorrinState.h"
#include "player/PlayerMain.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

void MachineGunPlayer::OnInit(WeaponProfile& profile, PlayerMain& player) {
  ProjectileGun::OnInit(profile, player);
  boneOriginGun = bone1;
  bone3 = FindTip(3);
}

void MachineGunPlayer::Fire(const Shot& shot) const {
  ProjectileGun::Fire(shot, &SyncKorrinState::SendRpc_CreateMachine, &BulletManager::CreateMachine);
}

void MachineGunPlayer::OnShootBullet() {
  Shot shot = Aim();
  if (IsGrounded()) return Fire(shot);
  // In the air no clip fires the second barrel.
  constexpr Vec2 kMuzzles[] = {{0.6f, 0.05f}, {0.6f, -0.05f}};  // from his middle, along the aim
  const float angle = AngleOf(shot.direction);
  // Worked out before shot.from moves, or the second muzzle would carry the first one's offset as
  // well.
  const Shot second{shot.from + Rotated(kMuzzles[1], angle), shot.direction};
  shot.from += Rotated(kMuzzles[0], angle);
  Fire(shot);
  // The shot is captured by value, since this call has returned by the time it is fired.
  After(cacheGunProfile->Time_Reload / 2, [this, second] { Fire(second); });
}

void MachineGunPlayer::OnShootBullet2() {
  Fire({bone3.position(), (bone1.position() - bone2.position()).Normalized()});
}

}  // namespace game
