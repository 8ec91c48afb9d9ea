#include "progression/popups/PopupManager.h"

#include <algorithm>
#include <optional>

#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "player/BoosterProfile.h"
#include "progression/daily/SpinProfile.h"
#include "progression/rewards/RankManager.h"
#include "progression/shop/InAppProfile.h"
#include "rtl_text/Localization.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

// In the order of their profiles.
constexpr Item kMainGuns[] = {Item::M4A1,       Item::Machine_Gun, Item::Ice_Gun,
                              Item::Spread_Gun, Item::MGL_140,     Item::Ct9_Gun};
constexpr Item kSpecialGuns[] = {Item::Flame_Gun, Item::Sniper, Item::Laser_Gun,
                                 Item::Fc10_Gun,  Item::Rocket, Item::Thunder_Shot};
constexpr Item kMelee[] = {Item::Hammer, Item::Silver_Axe, Item::Sword};
constexpr Item kGrenades[] = {Item::M61_Grenades, Item::Ice_Grenades, Item::Molotov,
                              Item::Chemical};
constexpr Item kSoldiers[] = {Item::John_D, Item::Yoo_na, Item::Dvornikov};
constexpr Item kCrates[] = {Item::Common_Crate, Item::Epic_Crate, Item::Gacha_T3};

template <size_t count>
std::optional<int> Find(const Item (&items)[count], Item item) {
  const Item* found = std::find(std::begin(items), std::end(items), item);
  if (found == std::end(items)) return std::nullopt;
  return static_cast<int>(found - items);
}

std::optional<EBooster> BoosterOf(Item item) {
  switch (item) {
    case Item::Medkit:
      return EBooster::MEDKIT;
    case Item::Booster_Amor:
      return EBooster::ARMOR;
    case Item::Booster_Crit:
      return EBooster::CRITICAL_HIT;
    case Item::Booster_Damage:
      return EBooster::DAMAGE;
    case Item::Booster_Maget:
      return EBooster::MAGNET;
    case Item::Booster_Skill:
      return EBooster::SKILL;
    case Item::Booster_Speed:
      return EBooster::SPEED;
    case Item::Booster_X2Exp:
      return EBooster::DOUBLE_EXP;
    case Item::Booster_X2Gold:
      return EBooster::DOUBLE_COIN;
    default:
      return std::nullopt;
  }
}

bool IsFragment(Item item) {
  return (item >= Item::M4A1_Fragment && item <= Item::Dvornikov_Fragment) ||
         item == Item::Ct9_Gun_Fragment || item == Item::Fc10_Gun_Fragment;
}

void AddFragments(Item item, int amount) {
  Preferences& preferences = World::Current().preferences;
  const std::string key = Text("zandor.quillet.frag.", NameOf(item));
  preferences.Set(key, preferences.GetInt(key) + amount);
}

void AddTo(IntProfileData& saved, int amount) { saved.setValue(saved + amount); }

// Things that are owned once.
bool Unlock(Item item) {
  if (const auto gun = Find(kMainGuns, item)) {
    ProfileManager::weaponsRifle[*gun]->SetGunBuy(true);
  } else if (const auto special = Find(kSpecialGuns, item)) {
    ProfileManager::weaponsSpecial[*special]->SetGunBuy(true);
  } else if (const auto melee = Find(kMelee, item)) {
    ProfileManager::melesProfile[*melee]->Unlock.setValue(true);
  } else if (const auto soldier = Find(kSoldiers, item)) {
    ProfileManager::InforChars[*soldier]->IsUnLocked.setValue(true);
  } else {
    return false;
  }
  return true;
}

}  // namespace

void PopupManager::SaveReward(Item item, int amount) {
  if (amount == 0 || Unlock(item)) return;
  UserProfile& user = *ProfileManager::userProfile;
  if (const auto booster = BoosterOf(item))
    return ProfileManager::boosterProfile->ItemAdd(*booster, amount);
  if (const auto grenade = Find(kGrenades, item))
    return AddTo(ProfileManager::grenadesProfile[*grenade]->TotalBomb, amount);
  if (const auto crate = Find(kCrates, item)) return user.SetGachaValue(*crate, amount);
  if (IsFragment(item)) return AddFragments(item, amount);
  VipProfile& vip = ProfileManager::inAppProfile->vipProfile;
  switch (item) {
    case Item::Gold:
    case Item::Gold2:
    case Item::Gold3:
      return user.SetCoin(user.Coin() + amount);
    case Item::Gem:
      return user.Ms.setValue(user.Ms + amount);
    case Item::Exp:
      return RankManager::AddExp(amount);
    case Item::Exp_Vip:
      return vip.SetPoint(vip.Point() + amount);
    case Item::Ticket_Spin:
      return AddTo(ProfileManager::spinProfile->TotalSpin, amount);
    case Item::Ticket_BossMode:
      return;  // boss mode is free
    default:
      Log::Error("Lỗi MenuManager/SaveReward");
  }
}

void PopupManager::AtCreation() {
  object().OutliveScenes();
  constexpr int kPersian = static_cast<int>(Language::Persian);
  const int saved = world().preferences.GetInt(SaveLanguage, -1);
  if (saved < 0) world().preferences.Set(SaveLanguage, kPersian);
  const bool isKnown = saved >= 0 && saved < kLanguageCount;
  Localization::language = static_cast<Language>(isKnown ? saved : kPersian);
}

}  // namespace game
