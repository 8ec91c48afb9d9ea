/*
 * Copies the options of a gun into plain fields, so that boosters and shots can change them
 * without touching the saved profile. Each hit then makes its own critical roll, and each spent
 * round is announced by an event.
 */
#include "weapons/guns/CacheGunProfile.h"

#include "core/EventDispatcher.h"
#include "engine/Random.h"
#include "gameplay/GameMode.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr float kCriticalFactor = 3;
constexpr int kTutorialLevel = 20;
constexpr float kTutorialReload = 0.2f;  // s

}  // namespace

CacheGunProfile::CacheGunProfile(WeaponProfile& profile, PlayerMain& player)
    : profile(profile), player(player) {
  using Option = EOptionWeaponProfile;
  // The tutorial takes the highest options, but no criticals, a reload of 0.2 s and level 20,
  // which makes Tier() 2.
  const bool isTutorial = GameMode::Instance().IsTutorial();
  const auto option = [&](int row) {
    return isTutorial ? profile.GetMaxOption(row) : profile.GetOption(row);
  };
  Damage = option(Option::DAMAGED);
  Speed_Bullet = option(Option::SPEED_BULLET);
  TotalBullet = CAPACITY = static_cast<int>(option(Option::AMMO));
  Critical = isTutorial ? 0 : option(Option::CRITICAL);
  Time_Reload = isTutorial ? kTutorialReload : option(Option::FIRE_RATE);
  LevelUpgrade = isTutorial ? kTutorialLevel : profile.GetLevelUpgrade();
}

CacheGunProfile::Hit CacheGunProfile::GetTrueDamage() const {
  // With damage 10 and a chance of 0.2 a draw of 0.15 gives 30 and a critical, a draw of 0.5 gives
  // 10.
  const bool isCrit = RandomReal(0, 1) <= Critical;
  return {isCrit ? Damage * kCriticalFactor : Damage, isCrit};
}

void CacheGunProfile::OnResetBullet() {
  TotalBullet = CAPACITY = static_cast<int>(profile.GetOption(EOptionWeaponProfile::AMMO));
}

// Does not check for an empty magazine; that is up to the caller. The count falls before the
// event, so listeners read the new number.
void CacheGunProfile::SpendBullet() {
  --TotalBullet;
  EventDispatcher::PostEvent(EventID::BULLET_VALUE_CHANGE);
}

int CacheGunProfile::RankUpgrade() const { return profile.GetRankUpped(); }

}  // namespace game
