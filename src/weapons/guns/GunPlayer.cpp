/*
 * Sets up the guns of a slot from the saved profiles and tells which gun, clip and bone the
 * soldier uses now. One rifle is prepared by id, with boosters worked into its damage, while
 * special guns are all prepared together. Both ways need `player` to be set, and both look up the
 * bones that the position getters read.
 */
#include "weapons/guns/GunPlayer.h"

#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "player/PlayerBooster.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr float kCriticalBooster = 0.2f;  // added to the chance

// After several losses of a level the gun is stronger for one try.
float CatchUpBonus(Preferences& preferences, int level) {
  const std::string key = Text("save.game.campaign.lost.", level);
  // Drawn even if no bonus is due, so that each call takes one number from the random sequence.
  const float bonus = RandomReal(0.1f, 0.3f);
  // The division drops the remainder: levels 0 to 11 need 3 losses, 12 to 23 need 5, and level 30
  // needs 7.
  const int lossesNeeded = level / 12 * 2 + 3;
  if (preferences.GetInt(key) < lossesNeeded) return 0;
  preferences.Set(key, 0);
  return bonus;
}

}  // namespace

KorrinWeapon& GunPlayer::WeaponCurrent() const {
  const PlayerData& data = *player->_PlayerData;
  // An id beyond the list throws; Has tells beforehand whether one fits.
  return *ListWeapon.at(player->isGunDefault ? data.IDGUN1 : data.IDGUN2);
}

bool GunPlayer::Has(int id) const { return id >= 0 && id < static_cast<int>(ListWeapon.size()); }

// The same id picks the gun and its profile, so both lists must keep one order.
void GunPlayer::OnInitGunDefault(int id, bool useOptionLevel, int optionLevel) {
  KorrinWeapon& gun = *ListWeapon.at(id);
  WeaponProfile& profile = *ProfileManager::weaponsRifle.at(id);
  gun.OnInit(profile, *player);
  FindBones();

  CacheGunProfile& cache = *gun.cacheGunProfile;
  const PlayerBooster& booster = *player->_PlayerBooster;
  const GameManager& game = Game();
  // Replaces the damage only, and before the factors below, so they apply to it as well.
  if (useOptionLevel)
    cache.Damage = profile.GetOptionByLevel(EOptionWeaponProfile::DAMAGED, optionLevel);
  // The factors multiply: 100 with a booster of 0.5 is 150, a RatePower of 0.2 leaves 120, and a
  // bonus of 0.25 makes 150 again. The critical booster is added instead: 0.1 becomes 0.3.
  cache.Damage *= 1 + booster.DamagedBooster;
  if (booster.IsCritical) cache.Critical += kCriticalBooster;
  cache.Damage *= 1 - game.RatePower;
  // Asked in the campaign only, as the question itself can use up the counted losses.
  if (GameMode::Instance().modePlay == GameMode::Campaign)
    cache.Damage *= 1 + CatchUpBonus(world().preferences, game.Level);
}

void GunPlayer::OnInitGunSpecial() {
  FindBones();
  // Walks both lists by one index; too few profiles would throw.
  for (size_t i = 0; i < ListWeapon.size(); ++i)
    ListWeapon[i]->OnInit(*ProfileManager::weaponsSpecial.at(i), *player);
}

void GunPlayer::FindBones() {
  gunTipHand = player->_PlayerSpine->FindBone("GunTip_thown");
  originJump = player->_PlayerSpine->FindBone("all");
}

Vec2 GunPlayer::GetOriginJump() const { return originJump.position(); }
Vec2 GunPlayer::GetHandPos() const { return gunTipHand.position(); }

const std::string& GunPlayer::GetAnimRun(bool isRunBack) const {
  // False is index 0 and true is 1, so the clip for running forward must come first.
  return WeaponCurrent().anim_runs_normal.at(isRunBack);
}

const std::string& GunPlayer::GetAnimIdle() const {
  const KorrinWeapon& gun = WeaponCurrent();
  return IsSitting() ? gun.idle_sit : gun.idle;
}

const std::string& GunPlayer::GetAnimJump(int index) const {
  // With the jetpack there is one clip for all phases, and the index is ignored.
  return Game().isJetpackMode ? anim_jumps_jetpack : anim_jumps_normal.at(index);
}

const std::string& GunPlayer::GetAnimKnife() const {
  return Choose(knife.at(player->_PlayerData->IDKnife));
}

const std::string& GunPlayer::GetAnimThrowGrenades() const { return Choose(thrownGrenade); }

bool GunPlayer::IsSitting() const { return player->GetState() == BaseCharactor::Sit; }

}  // namespace game
