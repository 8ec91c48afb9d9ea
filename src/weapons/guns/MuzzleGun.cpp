/*
 * Finds a gun's muzzle bones in the soldier's skeleton and derives from them where a shot starts
 * and flies.
 */
#include "weapons/guns/MuzzleGun.h"

#include "multiplayer/sync/SyncKorrinState.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/guns/GunPlayer.h"

namespace game {

void MuzzleGun::OnInit(WeaponProfile& profile, PlayerMain& player) {
  KorrinWeapon::OnInit(profile, player);
  bone1 = FindTip(1);
  bone2 = FindTip(2);
}

Bone MuzzleGun::FindTip(int number) const {
  return player->_PlayerSpine->FindBone(Text("GunTip_", tip_, "-", number));
}

MuzzleGun::Shot MuzzleGun::Aim() const {
  // From the rear bone to the front one: (1, 1) to (3, 1) gives the direction (1, 0).
  if (IsGrounded()) return {bone1.position(), (bone1.position() - bone2.position()).Normalized()};
  return {player->GunCurrent->GetOriginJump(), player->DirectionJoystick.Normalized()};
}

Ref<SyncKorrinState> MuzzleGun::network() const { return player->Sender(); }

}  // namespace game
