/*
 * Turns a soldier's profile into the numbers he plays with and puts a gun in his hands. The
 * constructor reads health, speed and jump for one level; then one of the two loading methods
 * picks knife, grenades and main gun, from the saved choice or from IDs handed in. Both end in
 * InitGuns, which needs two slots in player_.Guns and leaves the first one current.
 * IfNotEnoughBullet later changes slots.
 */
#include "player/PlayerData.h"

#include "core/EventDispatcher.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/RangedProfileData.h"
#include "gameplay/GameMode.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/KorrinProfile.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/controls/ControlManager.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {
namespace {

constexpr float kSpeed = 0.01f;    // units/s for each point of speed
constexpr float kSlowness = 0.4f;  // of the normal speed
constexpr float kJump = 0.0052f;   // units for each point of force
constexpr int kTutorialGun = 3;

enum { kHealth, kRunSpeed, kJumpForce };  // options of a soldier

// What comes from other players is not to be trusted.
template <class List>
int Checked(int id, const List& list) {
  // The size itself is already out of range: with 4 entries, 3 passes, while 4 and -1 become 0. An
  // empty list also gives 0.
  return id >= 0 && id < static_cast<int>(list.size()) ? id : 0;
}

bool IsTutorial() { return GameMode::Instance().IsTutorial(); }

}  // namespace

PlayerData::PlayerData(PlayerMain& player, int idCharacter, int level)
    : IDCharacter(idCharacter),
      korrinProfile(*ProfileManager::korrins.at(idCharacter)),
      player_(player),
      HPMax_(korrinProfile.GetOptionByLevel(kHealth, level)) {
  // With 500 points he runs 500 * 0.01 = 5 units/s, and 5 * 0.4 = 2 when slow.
  runSpeedNormal = korrinProfile.GetOptionByLevel(kRunSpeed, level) * kSpeed;
  runSpeedSlow = runSpeedNormal * kSlowness;
  jumpHeight = korrinProfile.GetOptionByLevel(kJumpForce, level) * kJump;
}

void PlayerData::LoadProfile() {
  IDKnife = *ProfileManager::meleCurrentId;
  IDGrenades = *ProfileManager::grenadeCurrentId;
  const int gun = IsTutorial() ? kTutorialGun : *ProfileManager::rifleGunCurrentId;
  InitGuns(gun, false, 0);
}

void PlayerData::LoadOnlineProfile(int idgun1, int idKnife, int idGrenades, bool useOptionLevel,
                                   int Gun1_Level) {
  IDKnife = Checked(idKnife, ProfileManager::melesProfile);
  IDGrenades = Checked(idGrenades, ProfileManager::grenadesProfile);
  InitGuns(Checked(idgun1, ProfileManager::weaponsRifle), useOptionLevel, Gun1_Level);
}

void PlayerData::InitGuns(int id, bool useOptionLevel, int optionLevel) {
  for (const Ref<GunPlayer>& slot : player_.Guns) slot->player = player_;
  InitGun1(id, useOptionLevel, optionLevel);
  player_.Guns.at(1)->OnInitGunSpecial();
}

void PlayerData::InitGun1(int id, bool useOptionLevel, int optionLevel) {
  // A gun that the first slot does not have is replaced by its gun 0.
  IDGUN1 = player_.Guns.at(0)->Has(id) ? id : 0;
  player_.GunCurrent = player_.Guns.at(0);
  player_.isGunDefault = true;
  player_.GunCurrent->OnInitGunDefault(IDGUN1, useOptionLevel, optionLevel);
  if (!player_.IsLocal()) return;
  if (const Ref<ControlManager>& controls = ControlManager::Instance())
    controls->ChangeImageWeaponIcon(true);
  EventDispatcher::PostEvent(EventID::BULLET_VALUE_CHANGE);
}

void PlayerData::IfNotEnoughBullet() {
  if (IsTutorial() || player_.GunCurrent->WeaponCurrent().cacheGunProfile->TotalBullet > 0) return;
  // Changes to the other slot, whichever is in use. Without a special gun SwitchGun does nothing.
  // The message follows it, so that it carries the slot he ended up with.
  player_._PlayerInput->SwitchGun(!player_.isGunDefault);
  if (const Ref<SyncKorrinState> others = player_.Sender())
    others->SendRpc_SwitchGun(player_.isGunDefault, IDGUN2);
}

}  // namespace game
