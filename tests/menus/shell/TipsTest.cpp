/*
 * Checks when the shop and the soldiers bear a mark that something can be bought, upgraded or
 * ranked up. Each test calls CatchUp first and then sets levels, gold and fragments directly,
 * without starting a scene. Prices are tried from both sides: one piece short shows no mark, and
 * the last piece brings it.
 */
#include "core/Bootstrap.h"
#include "menus/shell/CharacterTips.h"
#include "menus/shell/ShopTips.h"
#include "player/KorrinProfile.h"
#include "tests/menus/MenuTest.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

using TipsTest = MenuTest;
using enum ETypeWeapon;

TEST_F(TipsTest, ARichPlayerIsToldWhatEachLevelAllows) {
  Bootstrap::CatchUp();
  EXPECT_FALSE(ShopTips::CheckTipAll()[0]);
  MakeRich();
  // At level 9 a gun or a grenade needs a rank before its next upgrade, while a knife is simply
  // upgraded. At 29 none of the three is offered anything.
  const struct {
    ETypeWeapon tab;
    int level;
    bool upgrade, rankUp;
  } cases[] = {{PRIMARY, 8, true, false},  {PRIMARY, 9, false, true},  {PRIMARY, 29, false, false},
               {KNIFE, 9, true, false},    {KNIFE, 29, false, false},  {GRENADE, 9, false, true},
               {GRENADE, 10, true, false}, {GRENADE, 29, false, false}};
  for (const auto& [tab, level, upgrade, rankUp] : cases) {
    if (tab == PRIMARY) ProfileManager::weaponsRifle[0]->SetLevelUpgrade(level);
    if (tab == KNIFE) ProfileManager::melesProfile[0]->LevelUpGradeMelee.setValue(level);
    if (tab == GRENADE) ProfileManager::grenadesProfile[0]->LevelUpGrade.setValue(level);
    // Flag 0 sums up the others, flag 3 stands for an upgrade and flag 4 for a rank. PRIMARY at 9
    // thus gives true, false, false, false, true.
    EXPECT_THAT(ShopTips::CheckTipWeapon(tab, 0),
                testing::ElementsAre(upgrade || rankUp, false, false, upgrade, rankUp))
        << static_cast<int>(tab) << " at " << level;
  }
}

TEST_F(TipsTest, ASoldierBearsAMarkOnceThePriceOfTheLevelAfterIsHeld) {
  Bootstrap::CatchUp();
  const KorrinProfile& soldier = *ProfileManager::korrins[0];
  PopupManager::SaveReward(Item::Gold, soldier.ValueUpgrade(1) - 1);
  EXPECT_FALSE(CharacterTips::GetLisEnableTips()[0]);
  PopupManager::SaveReward(Item::Gold, 1);
  EXPECT_TRUE(CharacterTips::GetLisEnableTips()[0]);
}

TEST_F(TipsTest, ARankBearsAMarkWithItsFragmentsAlone) {
  Bootstrap::CatchUp();
  KorrinProfile& soldier = *ProfileManager::korrins[0];
  WeaponProfile& gun = *ProfileManager::weaponsRifle[0];
  // At level 9 both are due for a rank. No gold is granted in this test, so the marks can come
  // from the fragments alone.
  soldier.LevelUpgrade.setValue(9);
  gun.SetLevelUpgrade(9);
  PopupManager::SaveReward(soldier.CurrencyRankUp, soldier.CostRankUp[0] - 1);
  PopupManager::SaveReward(Item::M4A1_Fragment, gun.Gun_Value.CostRankUp[0] - 1);
  // Neither may bear a mark yet, hence the "or"; after the last fragment both must, hence the
  // "and".
  EXPECT_FALSE(CharacterTips::GetLisEnableTips()[0] || ShopTips::CheckTipAll()[0]);
  PopupManager::SaveReward(soldier.CurrencyRankUp, 1);
  PopupManager::SaveReward(Item::M4A1_Fragment, 1);
  EXPECT_TRUE(CharacterTips::GetLisEnableTips()[0] && ShopTips::CheckTipAll()[0]);
}

TEST_F(TipsTest, FragmentsUnlockAGunFromEightyAndASoldierOnlyWithStars) {
  Bootstrap::CatchUp();
  PopupManager::SaveReward(Item::Ice_Gun_Fragment, 79);
  EXPECT_FALSE(ShopTips::CheckTipAll()[0]);
  PopupManager::SaveReward(Item::Ice_Gun_Fragment, 1);
  // The 80th fragment sets the summary and the flag of the guns' tab; within that tab it is gun 3
  // that bears the mark.
  EXPECT_THAT(ShopTips::CheckTipAll(), testing::ElementsAre(true, true, false, false, false));
  EXPECT_TRUE(ShopTips::CheckTipTab(PRIMARY)[3]);

  // GoldUnlock serves as the number of fragments here. They are all held now, yet the mark stays
  // away until the stars are won too.
  PopupManager::SaveReward(Item::Yoo_na_Fragment, ProfileManager::korrins[1]->GoldUnlock);
  EXPECT_FALSE(CharacterTips::GetLisEnableTips()[0]);
  // A level is won with three stars, so a StarUnlock of 30 would take 10 levels.
  WinLevels(ProfileManager::korrins[1]->StarUnlock / 3);
  EXPECT_THAT(CharacterTips::GetLisEnableTips(), testing::ElementsAre(true, false, true, false));
}

}  // namespace
}  // namespace game
