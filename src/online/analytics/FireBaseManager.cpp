/*
 * Sums up the player's progress as a row of numbers and passes marketing events on.
 * `OnSetUserProperty` reads the profiles in `ProfileManager`, folds guns, blades and soldiers into
 * a `Collection` per family and returns the results in a fixed order. Until `InitializeFirebase`
 * has run it returns an empty list.
 */
#include "online/analytics/FireBaseManager.h"

#include <algorithm>

#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "core/persistence/UserProfile.h"
#include "menus/campaign/CampaignProfile.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "player/KorrinProfile.h"
#include "progression/daily/DailyGiftProfile.h"
#include "progression/rewards/RankInfor.h"
#include "progression/rewards/RankManager.h"
#include "progression/shop/InAppManager.h"
#include "progression/shop/InAppProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

// What the player owns of one family.
struct Collection {
  // An index into the family's list; -1 while nothing is owned.
  int strongest = -1;
  int power = -1;
  int highestLevel = 0;
  // The number owned less one: -1 for none, 0 for one, 2 for three.
  int beyondFirst = -1;

  void Add(int index, int itsPower, int level) {
    // Must come before `power` is raised, or no item would ever beat it. On a tie the earlier one
    // stays: powers 50, 80, 80 leave `strongest` at 1. The highest level is tracked apart and may
    // belong to another item.
    if (itsPower > power) strongest = index;
    power = std::max(power, itsPower);
    highestLevel = std::max(highestLevel, level);
    ++beyondFirst;
  }
};

Collection Guns(const std::array<std::shared_ptr<WeaponProfile>, 6>& guns) {
  Collection owned;
  for (int i = 0; i < std::ssize(guns); ++i)
    if (guns[i]->GetGunBuy()) owned.Add(i, guns[i]->Power(), guns[i]->GetLevelUpgrade());
  return owned;
}

Collection Blades() {
  Collection owned;
  const auto& blades = ProfileManager::melesProfile;
  for (int i = 0; i < std::ssize(blades); ++i)
    if (blades[i]->Unlock) owned.Add(i, blades[i]->Power(), 0);
  return owned;
}

Collection Soldiers() {
  Collection owned;
  const auto& soldiers = ProfileManager::korrins;
  // One index reads both lists, so `korrins` and `InforChars` must keep the same order.
  for (int i = 0; i < std::ssize(soldiers); ++i)
    if (ProfileManager::InforChars[i]->IsUnLocked)
      owned.Add(i, soldiers[i]->Power(), soldiers[i]->LevelUpgrade);
  return owned;
}

}  // namespace

FireBaseManager& FireBaseManager::Instance() {
  static Ref<FireBaseManager> instance;
  return FindOrCreate(instance, "FireBaseManager");
}

void FireBaseManager::InitializeFirebase() {
  FirebaseDatabaseManager::Instance().Init();
  isInit = true;
}

void FireBaseManager::LogMarketing(std::string_view prefix, int number) {
  // With "MARKETING_GET_VIP_" and 3, the log gets "MARKETING_GET_VIP_3", while the tracker gets
  // the prefix and "3" apart.
  Instance().LogEvent(Text(prefix, number));
  InAppManager::FlyerTrackingEvent(std::string(prefix), Text(number));
}

std::vector<std::int32_t> FireBaseManager::OnSetUserProperty() const {
  if (!isInit) return {};
  const Collection main = Guns(ProfileManager::weaponsRifle);
  const Collection special = Guns(ProfileManager::weaponsSpecial);
  const Collection soldiers = Soldiers();
  // The 19 values are told apart by position alone, so one inserted midway shifts those after it.
  // The plain 0 holds the tenth place.
  return {RankManager::GetRankCurrentByExp(RankManager::GetTotalExp()).Level,
          ProfileManager::_CampaignProfile->GetTotalStar(),
          main.strongest,
          main.highestLevel,
          main.beyondFirst,
          special.strongest,
          special.highestLevel,
          special.beyondFirst,
          Blades().strongest,
          0,
          soldiers.strongest,
          soldiers.highestLevel,
          soldiers.beyondFirst,
          ProfileManager::userProfile->Coin(),
          ProfileManager::userProfile->Ms,
          ProfileManager::inAppProfile->vipProfile.level(),
          ProfileManager::dailyGiftProfile->CountLoginCurrent,
          ProfileManager::dailyGiftProfile->lastNotPlayDayTotal,
          ProfileManager::settingProfile->TypeControl};
}

}  // namespace game
