/*
 * Buys, levels and ranks up guns, grenades, melee weapons and soldiers in the weapon and character
 * forms. A table describes deals as data, and the parameterized tests run each of them twice, once
 * with exactly enough and once with one unit too few. The remaining tests follow longer ways
 * through panels, shortages, the shop and tutorials. Profiles are mostly prepared before the
 * session starts a form, so that it opens on that state.
 */
#include <gtest/gtest.h>

#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "menus/growth/GrowthButtons.h"
#include "menus/growth/RankUpPanel.h"
#include "menus/growth/UpgradePanel.h"
#include "menus/shell/MenuManager.h"
#include "menus/weapons/FormWeapon2.h"
#include "player/KorrinProfile.h"
#include "progression/popups/PopupInformation.h"
#include "progression/popups/PopupManager.h"
#include "progression/shop/InappPopup.h"
#include "progression/shop/PackTile.h"
#include "tools/Saves.h"
#include "tools/Session.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

WeaponProfile& MainGun(int id) { return *ProfileManager::weaponsRifle[id]; }
KorrinProfile& Soldier(int id) { return *ProfileManager::korrins[id]; }
int Owned(Item item) { return PopupManager::Owned(item); }
// Sets an amount by adding the difference, which may be negative: wanting 80 while holding 300
// adds -220.
void Own(Item item, int amount) { PopupManager::SaveReward(item, amount - Owned(item)); }

// One deal, its parts used in this order: prepare changes the profile, the scene opens, the
// buttons of the way are clicked, and the last button pays. isGranted must be false just before
// that button. The functions are plain pointers, so their lambdas cannot capture anything.
struct Purchase {
  std::string_view name, scene;
  void (*prepare)();
  std::vector<std::string_view> way;
  std::string_view button;
  // The last entry is the one that gets cut short in the test for a shortage, so the order
  // matters. The first gun's rank lacks a fragment, the second gun's a gem.
  std::vector<MoneyUpgrade> prices;
  bool (*isGranted)();
};

// The names become parts of test names, so they must be unique and made of letters and digits
// only.
const Purchase kPurchases[] = {
    {"GunForGems",
     "UIWeapon",
     [] {},
     {"Card1"},
     "UnlockByGems",
     {{Item::Gem, 400}},
     [] { return MainGun(1).GetGunBuy() && *ProfileManager::rifleGunCurrentId == 1; }},
    {"SpecialGunForFragments",
     "UIWeapon",
     [] {},
     {"Tabs/Special", "Card1"},
     "UnlockByFragments",
     {{Item::Sniper_Fragment, 80}},
     [] { return ProfileManager::weaponsSpecial[1]->GetGunBuy(); }},
    {"GunForGold",
     "UIWeapon",
     [] {
       // Turns the gun into one sold for gold. The price follows the comma, 9000 as expected
       // below, and the button for fragments then takes the gold.
       MainGun(1).Gun_Value.CurrencyUnlock = Item::Gold;
       MainGun(1).Gun_Value.PriceUpgrade[0] = "1,9000";
     },
     {"Card1"},
     "UnlockByFragments",
     {{Item::Gold, 9000}},
     [] { return MainGun(1).GetGunBuy(); }},
    {"Axe",
     "UIWeapon",
     [] {},
     {"Tabs/Melee", "Card1"},
     "UnlockByGems",
     {{Item::Gem, 250}},
     [] { return ProfileManager::melesProfile[1]->Unlock && *ProfileManager::meleCurrentId == 1; }},
    {"GunLevel",
     "UIWeapon",
     [] {},
     {"Buttons/Upgrade"},
     "Confirm",
     {{Item::Gold, 150}},
     [] { return MainGun(0).GetLevelUpgrade() == 1; }},
    {"RankOfFirstGun",
     "UIWeapon",
     [] { MainGun(0).SetLevelUpgrade(9); },
     {"Buttons/RankUp"},
     "Confirm",
     {{Item::Gem, 10}, {Item::M4A1_Fragment, 20}},
     [] { return MainGun(0).GetRankUpped() == 1 && MainGun(0).GetLevelUpgrade() == 9; }},
    {"SecondRankOfGun",
     "UIWeapon",
     [] {
       // The second rank can be bought only for a gun that is owned and stands at level 19, the
       // end of its first rank.
       MainGun(1).SetGunBuy(true);
       MainGun(1).SetLevelUpgrade(19);
     },
     {"Card1", "Buttons/RankUp"},
     "Confirm",
     {{Item::Machine_Gun_Fragment, 60}, {Item::Gem, 200}},
     [] { return MainGun(1).GetRankUpped() == 2; }},
    {"GrenadeRank",
     "UIWeapon",
     [] {
       ProfileManager::grenadesProfile[0]->LevelUpGrade.setValue(9);
       // The step from level 9 to 10 is paid by entry 10. Unlike a gun, which keeps level 9 when
       // its rank rises, the grenade goes up to level 10 by this purchase.
       ProfileManager::grenadesProfile[0]->PriceUpgrade[10] = "4,77";
     },
     {"Tabs/Grenades", "Buttons/RankUp"},
     "Confirm",
     {{Item::Gem, 77}},
     [] { return ProfileManager::grenadesProfile[0]->LevelUpGrade == 10; }},
    {"SoldierForGems",
     "UICharacter",
     [] {},
     {"Cards/Girl"},
     "UnlockByGems",
     {{Item::Gem, 500}},
     [] {
       return ProfileManager::InforChars[1]->IsUnLocked &&
              ProfileManager::settingProfile->IDChar == 1;
     }},
    {"SoldierForFragments",
     "UICharacter",
     [] { WinLevels(10); },
     {"Cards/Girl"},
     "UnlockByFragments",
     {{Item::Yoo_na_Fragment, 80}},
     [] { return ProfileManager::InforChars[1]->IsUnLocked.Data(); }},
    {"SoldierLevel",
     "UICharacter",
     [] {},
     {"Buttons/Upgrade"},
     "Confirm",
     {{Item::Gold, 150}},
     [] { return Soldier(0).LevelUpgrade == 1; }},
    {"SoldierRank",
     "UICharacter",
     [] { Soldier(0).LevelUpgrade.setValue(9); },
     {"Buttons/RankUp"},
     "Confirm",
     {{Item::Gem, 100}, {Item::John_D_Fragment, 20}},
     [] { return Soldier(0).RankUpped == 1; }},
};

class FormGrowthTest : public testing::Test {
 protected:
  FormGrowthTest() {
    SetTutorialsDone(session.world(), true);
    MakeRich();
  }
  FormGrowth& Form() { return *session.world().FindFirst<FormGrowth>(); }

  Session session;
};

class FormGrowthPurchaseTest : public FormGrowthTest, public testing::WithParamInterface<Purchase> {
 protected:
  // With just enough, but for what he lacks of the last price.
  void Buy(int lacking) {
    // Comes before the amounts are set, so that nothing it does can change them, and before the
    // form starts.
    GetParam().prepare();
    for (const MoneyUpgrade& price : GetParam().prices) Own(price.item, price.value);
    // With a last price of 150, lacking 1 leaves 149 and lacking 0 leaves all of it.
    PopupManager::SaveReward(GetParam().prices.back().item, -lacking);
    session.Start(GetParam().scene);
    for (const std::string_view button : GetParam().way) session.Click(button);
    // A deal that counted as granted already would make the checks after the click worthless.
    ASSERT_FALSE(GetParam().isGranted());
    session.Click(GetParam().button);
  }
};

TEST_P(FormGrowthPurchaseTest, IsPaidAndGrantedThoughTheProgramEndsAtOnce) {
  Buy(0);
  // There is no wait after the click, so only what was saved at once can still be there.
  session.Restart(GetParam().scene);
  EXPECT_TRUE(GetParam().isGranted());
  for (const MoneyUpgrade& price : GetParam().prices) EXPECT_EQ(Owned(price.item), 0);
}

TEST_P(FormGrowthPurchaseTest, TakesNothingWhenOneIsLacking) {
  Buy(1);
  EXPECT_TRUE(MenuManager::Instance()->popupInformation->object().isActive());
  EXPECT_FALSE(GetParam().isGranted());
  // The comparison of addresses counts as 1 for the last price and 0 for the others: 10 gems stay
  // 10, while 20 fragments were 19 from the start. It needs the loop to go by reference, as a copy
  // would have an address of its own.
  for (const MoneyUpgrade& price : GetParam().prices)
    EXPECT_EQ(Owned(price.item), price.value - (&price == &GetParam().prices.back()));
}

INSTANTIATE_TEST_SUITE_P(All, FormGrowthPurchaseTest, testing::ValuesIn(kPurchases),
                         [](const auto& info) { return std::string(info.param.name); });

TEST_F(FormGrowthTest, PanelsLeadFromTheEndOfARankToTheNextAndCloseAtTheTop) {
  // One level below the end of a rank: the first confirmation reaches 19 and the panel for the
  // rank takes over.
  MainGun(0).SetLevelUpgrade(18);
  Own(Item::Gold, 2'000'000);
  session.Start("UIWeapon");
  session.Click("Buttons/Upgrade");
  session.Click("UpgradePanel/Window/Confirm");
  session.Click("RankUpPanel/Window/Confirm");
  session.Wait(4);
  session.Click("Buttons/Upgrade");
  // Ten confirmations lead from 19 to 29, the top, where neither panel may stay open.
  for (int level = 20; level <= 29; ++level) session.Click("Confirm");

  EXPECT_EQ(MainGun(0).GetLevelUpgrade(), 29);
  EXPECT_FALSE(Form().popUpUpgrade->isActive() || Form().popUpRankUp->isActive());
  EXPECT_TRUE(Form().buttons->obj_Maximum->isActive());
}

TEST_F(FormGrowthTest, WhoTapsOnGoesUpTheLevelsAndPaysNoGemsAtTheirEnd) {
  // Pairs each form with the way to read the level of what it shows first, so that one loop can
  // serve both.
  const struct {
    const char* scene;
    int (*level)();
  } kCases[] = {{"UIWeapon", [] { return MainGun(0).GetLevelUpgrade(); }},
                {"UICharacter", [] { return Soldier(0).LevelUpgrade.Data(); }}};
  Own(Item::Gold, 2'000'000);
  const int gems = Owned(Item::Gem);
  for (const auto& [scene, level] : kCases) {
    SCOPED_TRACE(scene);
    session.Start(scene);
    session.Click("Buttons/Upgrade");
    session.Wait(0.5f);
    // Found once and then tapped blindly, as a finger that stays in place would do. When another
    // panel comes up, the taps land on whatever lies there.
    const Vec2 place = session.PixelsOf(*session.Find("UpgradePanel/Window/Confirm"));
    const auto tapOn = [&](int taps, float pause) {
      for (; taps > 0; --taps) {
        session.Tap(place);
        session.Wait(pause);
      }
    };
    // Eleven taps within some 3.6 seconds must bring at least five levels and at most eight, so
    // some taps may be lost but not most of them.
    tapOn(11, 0.33f);
    EXPECT_GE(level(), 5);
    EXPECT_LE(level(), 8);
    // More than enough taps for the rest of the rank. The level has to stop at 9, since the next
    // step is a rank and costs gems.
    tapOn(20, 0.75f);
    EXPECT_EQ(level(), 9);
    EXPECT_EQ(Owned(Item::Gem), gems);
  }
}

TEST_F(FormGrowthTest, WhatIsWonOnTheWayFromAShortageIsSeenAndKept) {
  GrenadeProfile& grenade = *ProfileManager::grenadesProfile[0];
  for (const char* source : {"Sources/Spin", "Sources/Shop", "Sources/Gifts"}) {
    // Without gold, Confirm leads to the list of sources, one of which is clicked last.
    Own(Item::Gold, 0);
    session.Start("UIWeapon");
    for (const char* button : {"Tabs/Grenades", "Buttons/Upgrade", "Confirm", source})
      session.Click(button);
    // Stands for what is won while the player is away from the panel.
    PopupManager::SaveReward(Item::M61_Grenades, 5);
    Own(Item::Gold, 9000);
    const int grenades = grenade.TotalBomb;
    session.Press(Key::Back);
    // On the return the panel must have noticed the new gold.
    EXPECT_TRUE(Form().popUpUpgrade->confirm->tip->isActive()) << source;
    session.Click("Confirm");
    // The upgrade must not write back a number of grenades from before the win.
    EXPECT_EQ(grenade.TotalBomb, grenades) << source;
  }
  // One level for each of the three sources.
  EXPECT_EQ(grenade.LevelUpGrade, 3);
}

TEST_F(FormGrowthTest, TheBackKeyEndsTheShowOfANewRankAndStaysInTheForm) {
  MainGun(0).SetLevelUpgrade(9);
  session.Start("UIWeapon");
  for (const char* button : {"Buttons/RankUp", "Confirm"}) session.Click(button);
  session.Wait(1);
  // The tabs are out of reach while the show runs.
  EXPECT_FALSE(session.Find("Tabs/Melee"));
  session.Press(Key::Back);
  session.Wait(1);
  // Other tests wait four seconds for this show. Here the tabs are back after two, so it was the
  // key that ended it, without leaving the form.
  EXPECT_TRUE(session.Find("Tabs/Melee"));
}

TEST_F(FormGrowthTest, TheCratesThatARankUpLeadsToOpenInFront) {
  MainGun(0).SetLevelUpgrade(9);
  // The missing fragments make Confirm offer sources instead of the rank.
  Own(Item::M4A1_Fragment, 0);
  session.Start("UIWeapon");
  for (const char* button : {"Buttons/RankUp", "Confirm", "Sources/Crates"}) session.Click(button);
  session.Wait(0.5f);
  EXPECT_TRUE(session.Find("Window/Epic"));
}

TEST_F(FormGrowthTest, ThePacksThatARankUpLeadsToHoldItsFragments) {
  MainGun(0).SetLevelUpgrade(9);
  Own(Item::M4A1_Fragment, 0);
  session.Start("UIWeapon");
  for (const char* button : {"Buttons/RankUp", "Confirm", "Sources/Packs"}) session.Click(button);
  session.Wait(0.5f);
  ASSERT_TRUE(session.Find("PackPage/0/Buy"));
  // Here at() throws if the page has no pack, or the pack no card, instead of reading past the
  // end.
  const PackTile& pack = *PopupManager::Instance()->mInappPopup->packSales.at(0);
  EXPECT_EQ(pack.cards.at(0)->item, Item::M4A1_Fragment);
}

TEST_F(FormGrowthTest, ButtonsThatWereHiddenForAMomentComeBackAfterTheShop) {
  Soldier(0).LevelUpgrade.setValue(9);
  session.Start("UICharacter");
  // The shop is opened right after the confirmation, while the buttons of the form are still
  // hidden.
  for (const char* button : {"Buttons/RankUp", "Confirm", "Gold/Plus"}) session.Click(button);
  session.Press(Key::Back);
  session.Wait(1);
  EXPECT_TRUE(session.Find("Buttons/Upgrade"));
}

TEST_F(FormGrowthTest, ASoldiersLevelWithoutAPriceIsNotGivenAway) {
  // This text holds no amount, and such a price must take the button away instead of counting as
  // zero.
  Soldier(0).PriceUpgrade[0] = "gold";
  session.Start("UICharacter");
  session.Wait(0.1f);
  EXPECT_FALSE(session.Find("Buttons/Upgrade"));
}

TEST_F(FormGrowthTest, OnlyWhatIsOwnedIsEquipped) {
  MainGun(1).SetGunBuy(true);
  session.Start("UIWeapon");
  // The second card is not owned, so it is only looked at. Going to another tab and back must lead
  // to the equipped gun again.
  for (const char* button : {"Card1", "Card2", "Tabs/Special", "Tabs/Main"}) session.Click(button);
  EXPECT_EQ(*ProfileManager::rifleGunCurrentId, 1);
  EXPECT_EQ(FormWeapon2::indexWeapon, 1);
}

TEST_F(FormGrowthTest, FragmentsUnlockNoSoldierWithoutTheStars) {
  session.Start("UICharacter");
  session.Click("Cards/Girl");
  // The 300 fragments exceed the price of 80. What is missing is the stars, for which the deal in
  // the table wins ten levels first.
  EXPECT_FALSE(Form().buttons->unlockByFrag->tip->isActive());
  session.Click("UnlockByFragments");
  session.Click("Ok");
  EXPECT_EQ(Owned(Item::Yoo_na_Fragment), 300);
  EXPECT_EQ(ProfileManager::settingProfile->IDChar, 0);
}

TEST_F(FormGrowthTest, TutorialsLeadToTheFirstUpgrade) {
  // Takes back what the constructor has set, so that each form starts its tutorial.
  SetTutorialsDone(session.world(), false);
  for (const char* scene : {"UIWeapon", "UICharacter"}) {
    session.Restart(scene);
    session.Click("Buttons/Upgrade");
    session.Click("Confirm");
    EXPECT_EQ(TutorialUIManager::indexStepTutorial, 3) << scene;
  }
}

}  // namespace

}  // namespace game
