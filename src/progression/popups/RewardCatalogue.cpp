/*
 * Books what the player gains and pays, and looks items up by kind. SaveReward sorts an item by
 * the tables at the top: things owned once are unlocked, and what is counted goes to the profile
 * or preference that keeps it. The position of an item in its table is also the index of its
 * profile, so the two orders must agree. A debt is only logged, and only for money and fragments,
 * so the check of a price is up to the caller.
 */
#include <algorithm>
#include <optional>
#include <span>

#include "core/SaturatedSum.h"
#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "player/BoosterProfile.h"
#include "progression/daily/SpinProfile.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/RankManager.h"
#include "progression/shop/InAppProfile.h"
#include "progression/shop/InappPopup.h"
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

// The result serves as the index of the profile: Sniper gives 1, and Unlock then opens
// weaponsSpecial[1].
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

// Depends on the order of the Item enum: whatever is put between the two ends counts as a
// fragment. The two named singly are added to that range.
bool IsFragment(Item item) {
  return (item >= Item::M4A1_Fragment && item <= Item::Dvornikov_Fragment) ||
         item == Item::Ct9_Gun_Fragment || item == Item::Fc10_Gun_Fragment;
}

// Counts are saved under this text, so with another prefix or item name they would no longer be
// found.
std::string KeyOfFragment(Item item) { return Text("zandor.quillet.frag.", NameOf(item)); }

// Whoever charges must have looked first; the balance itself would not tell, as it stops at 0.
void ReportDebt(Item item, int amount) {
  // With 30 owned, -50 is reported, as -50 < -30, and -30 is not. The charge goes on either way.
  if (amount < 0 && amount < -PopupManager::Owned(item))
    Log::Error("more ", NameOf(item), " is charged than the player has");
}

void AddFragments(Item item, int amount) {
  ReportDebt(item, amount);
  World::Current().preferences.Set(KeyOfFragment(item),
                                   SaturatedSum(PopupManager::Owned(item), amount));
}

void AddTo(IntProfileData& saved, int amount) { saved.setValue(SaturatedSum(saved, amount)); }

// Uses Existing and not Instance, so that adding money never makes a manager or a shop popup.
Ref<InappPopup> Shop() {
  return PopupManager::Existing() ? PopupManager::Existing()->mInappPopup : nullptr;
}

void AddMoney(Item item, int amount) {
  // Gold2 and Gold3 go into the same purse as Gold. Owned knows only Gold and would look for the
  // others among the fragments.
  ReportDebt(item == Item::Gem ? Item::Gem : Item::Gold, amount);
  UserProfile& user = *ProfileManager::userProfile;
  if (item == Item::Gem) {
    user.Ms.setValue(SaturatedSum(user.Ms, amount));
  } else {
    user.SetCoin(SaturatedSum(user.Coin(), amount));
  }
  // Comes after the new balance is stored, so that listeners do not read the old one.
  PopupManager::moneyChanged();
  if (Shop()) Shop()->ShowCoin();
}

void AddVipPoints(int amount) {
  VipProfile& vip = ProfileManager::inAppProfile->vipProfile;
  vip.SetPoint(SaturatedSum(vip.Point(), amount));
  // The points are saved in any case; the level is checked here only while the shop is active.
  if (Shop() && Shop()->object().isActive()) Shop()->CheckVipLevel();
}

struct Kind {
  std::string_view name;
  std::span<const Item> items;
  // By the same index as `items`. Empty where nothing is given for a second one.
  std::span<const int> gemsForSecond;
};

// By position in kSoldiers: a second Dvornikov, at index 2, is worth 200 gems.
constexpr int kGemsForSoldier[] = {0, 100, 200};
constexpr int kGemsForMainGun[] = {0, 50, 100, 150, 200};
constexpr int kGemsForSpecialGun[] = {20, 100, 150, 200, 250};
constexpr int kGemsForMelee[] = {0, 10, 20};

// By ItemConvert.
constexpr Kind kKinds[] = {{"Character", kSoldiers, kGemsForSoldier},
                           {"GunMain", kMainGuns, kGemsForMainGun},
                           {"GunSpecial", kSpecialGuns, kGemsForSpecialGun},
                           {"Melee", kMelee, kGemsForMelee},
                           {"Bomb", kGrenades},
                           {"Gacha", kCrates}};

Kind KindOf(ItemConvert type) {
  // A negative type becomes a huge index here, so one test catches both ends. The empty Kind then
  // fails the range check of the caller.
  const auto index = static_cast<size_t>(type);
  return index < std::size(kKinds) ? kKinds[index] : Kind{};
}

void LogBadIndex(std::string_view operation, std::string_view kind) {
  Log::Error("Lỗi MenuManager/", operation, kind.empty() ? "" : "/", kind);
}

// Things that are owned once.
bool Unlock(Item item) {
  // The amount plays no part here, and no gems are given for a second one; GetAmountGemIsHad only
  // tells how many it is worth.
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

void PopupManager::SaveReward(Item item, int amount, std::string_view, Answer callback) {
  // Zero is ruled out first, or an empty reward would unlock a weapon. Unlock is false for what is
  // counted, and the search goes on below.
  if (amount == 0 || Unlock(item)) return;
  if (const auto booster = BoosterOf(item))
    return ProfileManager::boosterProfile->ItemAdd(*booster, amount);
  if (const auto grenade = Find(kGrenades, item))
    return AddTo(ProfileManager::grenadesProfile[*grenade]->TotalBomb, amount);
  if (const auto crate = Find(kCrates, item))
    return ProfileManager::userProfile->SetGachaValue(*crate, amount);
  if (IsFragment(item)) return AddFragments(item, amount);
  switch (item) {
    case Item::Gold:
    case Item::Gold2:
    case Item::Gold3:
    case Item::Gem:
      return AddMoney(item, amount);
    case Item::Exp:
      return RankManager::AddExp(amount, std::move(callback));
    case Item::Exp_Vip:
      return AddVipPoints(amount);
    case Item::Ticket_Spin:
      return AddTo(ProfileManager::spinProfile->TotalSpin, amount);
    case Item::Ticket_BossMode:
      return;  // boss mode is free
    default:
      Log::Error("Lỗi MenuManager/SaveReward");
  }
}

int PopupManager::Owned(Item item) {
  if (item == Item::Gold) return ProfileManager::userProfile->Coin();
  if (item == Item::Gem) return ProfileManager::userProfile->Ms;
  return World::Current().preferences.GetInt(KeyOfFragment(item));
}

Item PopupManager::ConvertToIndexItem(ItemConvert type, int index) {
  const Kind kind = KindOf(type);
  // Melee with 2 gives Sword; with 3 it is logged and gives Gold, so that the caller still gets a
  // valid item.
  if (index >= 0 && index < std::ssize(kind.items)) return kind.items[index];
  LogBadIndex("ConvertToIndexItem", kind.name);
  return Item::Gold;
}

int PopupManager::GetAmountGemIsHad(ItemConvert type, int index) {
  const Kind kind = KindOf(type);
  // Grenades and crates have no gem list, so for them each index is logged and gives 1.
  if (index >= 0 && index < std::ssize(kind.gemsForSecond)) return kind.gemsForSecond[index];
  LogBadIndex("GetAmountGemIsHad", kind.gemsForSecond.empty() ? "" : kind.name);
  return 1;
}

bool PopupManager::CheckAmountItem(Item item) {
  // This range too depends on the order of the enum: what lies from M4A1 to Dvornikov is owned
  // once. Melee is tested apart from it.
  return !Find(kMelee, item) && (item < Item::M4A1 || item > Item::Dvornikov);
}

int PopupManager::GetRankItemStart(Item item) { return LookOf(item).startRank; }

std::string PopupManager::NameOfItem(Item item) {
  const std::string name = GetText(LookOf(item).name);
  if (!IsFragment(item)) return name;
  const std::string fragment = GetText(Localization0::Fragment);
  // The word for a fragment follows the name in English and comes before it in the other
  // languages.
  return language == Language::English ? Text(name, ' ', fragment) : Text(fragment, ' ', name);
}

}  // namespace game
