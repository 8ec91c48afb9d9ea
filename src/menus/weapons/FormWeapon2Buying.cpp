/*
 * Offers what can be bought for the chosen weapon, takes the price and saves the result.
 * OpenUnlockOrUpgrade sets the buttons. The click handlers settle the price first and then call
 * SetData, which writes the profile, reads the weapon back and refreshes the form, buttons
 * included. The effects start after that, with the buttons hidden for a moment.
 */
#include "core/persistence/ProfileManager.h"
#include "menus/effects/EffectUnlock.h"
#include "menus/effects/EffectUpgrade.h"
#include "menus/growth/GrowthButtons.h"
#include "menus/weapons/FormWeapon2.h"
#include "progression/Prices.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/DailyQuestManager.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr float kPause = 0.5f;         // s without buttons
constexpr float kRankUpPause = 0.65f;  // s

}  // namespace

void FormWeapon2::OpenUnlockOrUpgrade() {
  const InforWeapon& weapon = Chosen();
  // Clears the last offer, since each branch below turns on just what it needs.
  buttons->OfferNothing();
  if (!weapon.isUnlock) {
    buttons->unlockByFrag->Offer(weapon.UnlockPrice());
    buttons->unlockByGem->Offer({Item::Gem, weapon.costUnlockByGem});
  } else if (weapon.IsAtLastLevel()) {
    buttons->obj_Maximum->Switch(true);
  } else if (!weapon.IsAtEndOfRank() || Tab() == ETypeWeapon::KNIFE) {
    // Knives have no rank-up, so they come here also at the end of a rank.
    buttons->upgrade->Offer(weapon.costUpgrade);
  } else if (IsGunTab()) {
    buttons->rankUp->Offer(FragmentsWanted(), GemsOfRankUp());
  } else {
    // A grenade's rank-up costs the price of its next level.
    buttons->rankUp->Offer(weapon.costUpgrade);
  }
}

MoneyUpgrade FormWeapon2::GemsOfRankUp() const {
  return {Item::Gem, GemsForGunRank(indexWeapon, Chosen().rankUpped)};
}

void FormWeapon2::BtnUnlock(bool isGem) {
  const InforWeapon weapon = Chosen();
  const MoneyUpgrade price =
      isGem ? MoneyUpgrade{Item::Gem, weapon.costUnlockByGem} : weapon.UnlockPrice();
  if (weapon.isUnlock || !Pay({price}, Location("_Unlock"))) return;
  SetData(true, weapon.levelWeapon, weapon.TotalRank(), weapon.amountCurrent);
  // Comes after SetData, because the reload there replaces the entry that EquipWeapon marks.
  EquipWeapon(indexWeapon);
  // Unlocking keeps tab, weapon and rank as they were, so ShowChosen wouldn't renew the preview by
  // itself.
  ShowOnStage();

  effUpgrade->ShowUpgrade(object(), 1);
  effUnlock->UnLock(Tab(), indexWeapon);
  StartRoutine(ShowEffGun(kPause, buttons->object()));
}

bool FormWeapon2::PayForLevel(std::string_view action) {
  const MoneyUpgrade price = Chosen().costUpgrade;
  // With unlockAll, or where the price isn't money, nothing is paid here and no quest progress is
  // made.
  if (ProfileManager::unlockAll || !IsMoney(price.item)) return true;
  if (!Pay({price}, Location(action))) return false;
  // A paid upgrade counts for the daily quest in any currency, a rank-up only in gold.
  if (action == "_Upgrade" || price.item == Item::Gold)
    DailyQuestManager::Instance().MissionWeaponShop();
  return true;
}

void FormWeapon2::BtnUpgrade() {
  const InforWeapon weapon = Chosen();
  // The click comes from the panel, so the form's own button is asked whether the upgrade is on
  // offer.
  if (!buttons->upgrade->IsOffered() || !PayForLevel("_Upgrade")) return;
  SetData(true, weapon.levelWeapon + 1, weapon.TotalRank(), weapon.amountCurrent);
  AfterUpgrade(kPause);
}

// A gun keeps its level; a grenade's rank comes with the next one.
void FormWeapon2::BtnRankUp() {
  // A copy, since SetData replaces the entry and the effect below still needs the old rank.
  const InforWeapon weapon = Chosen();
  if (!buttons->rankUp->IsOffered()) return;
  if (IsGunTab()) {
    if (!ProfileManager::unlockAll &&
        !Pay({GemsOfRankUp(), FragmentsWanted()}, Location("_RankUp")))
      return;
    SetData(true, weapon.levelWeapon, weapon.TotalRank() + 1, weapon.amountCurrent);
  } else {
    if (!PayForLevel("_RankUp")) return;
    SetData(true, weapon.levelWeapon + 1, weapon.TotalRank(), weapon.amountCurrent);
  }

  ClosePopupRankUp();
  effUnlock->OnShowRankOldEnd = [this] { effUpgrade->ShowUpgrade(object(), 1); };
  effUnlock->RankupGun(Tab(), indexWeapon, weapon.rankUpped, weapon.rankUpped + 1);
  StartRoutine(ShowEffGun(kRankUpPause, buttons->object()));
}

// The rank matters only for guns and the amount only for grenades, where a negative one is saved
// as 0.
void FormWeapon2::SetData(bool isUnlock, int levelUpgrade, int rankUpgrade, int amountBullet) {
  const auto grant = [this](ItemConvert kind) {
    PopupManager::SaveReward(PopupManager::ConvertToIndexItem(kind, indexWeapon), 1,
                             Location("_Unlock"));
  };
  if (IsGunTab()) {
    const bool isMain = Tab() == ETypeWeapon::PRIMARY;
    WeaponProfile& gun =
        *(isMain ? ProfileManager::weaponsRifle : ProfileManager::weaponsSpecial).at(indexWeapon);
    gun.SetLevelUpgrade(levelUpgrade);
    gun.SetRankUpped(rankUpgrade);
    if (isUnlock) grant(isMain ? ItemConvert::GunMain : ItemConvert::GunSpecial);
  } else if (Tab() == ETypeWeapon::KNIFE) {
    ProfileManager::melesProfile.at(indexWeapon)->LevelUpGradeMelee.setValue(levelUpgrade);
    grant(ItemConvert::Melee);
  } else {
    GrenadeProfile& grenade = *ProfileManager::grenadesProfile.at(indexWeapon);
    grenade.LevelUpGrade.setValue(levelUpgrade);
    grenade.TotalBomb.setValue(std::max(amountBullet, 0));
  }
  // The card and the buttons are drawn from data_, so the saved state has to be read back first.
  ReloadData(indexTab, indexWeapon);
  ShowCard(indexWeapon);
  ShowChosen();
}

Routine FormWeapon2::ShowEffGun(float time, Ref<SceneObject> offButton) {
  return HideFor(time, std::move(offButton));
}

}  // namespace game
