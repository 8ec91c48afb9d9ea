#include "weapons/guns/ProjectileGun.h"

#include "gameplay/GameManager.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

void ProjectileGun::OnInit(WeaponProfile& profile, PlayerMain& player) {
  KorrinWeapon::OnInit(profile, player);
  bone1 = FindTip(1);
  bone2 = FindTip(2);
}

Bone ProjectileGun::FindTip(int number) const {
  return player->_PlayerSpine->FindBone(Text("GunTip_", tip_, "-", number));
}

ProjectileGun::Shot ProjectileGun::Aim() const {
  if (IsGrounded()) return {bone1.position(), (bone1.position() - bone2.position()).Normalized()};
  return {player->GunCurrent->GetOriginJump(), player->DirectionJoystick.Normalized()};
}

void ProjectileGun::Fire(const Shot& shot, Tell tell, Create create) const {
  if (const Ref<SyncKorrinState> others = network()) ((*others).*tell)(shot.from, shot.direction);
  (bullets().*create)(*player, shot.from, shot.direction, /*hasDamage=*/true);
}

BulletManager& ProjectileGun::bullets() const { return *GameManager::Instance()->bulletManager; }

Ref<SyncKorrinState> ProjectileGun::network() const { return player->Sender(); }

}  // namespace game
