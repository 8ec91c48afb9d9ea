#include "menus/loadout/FormLoadout.h"

#include "player/BoosterProfile.h"
#include "tests/menus/MenuTest.h"

namespace game {
namespace {

using FormLoadoutTest = MenuTest;

TEST_F(FormLoadoutTest, TheArrowsSkipGunsThatAreNotOwned) {
  session.Start("UILoadOut");
  session.Frame();
  EXPECT_FALSE(session.Find("Gun/Next"));
  PopupManager::SaveReward(Item::Spread_Gun, 1);
  session.Restart("UILoadOut");
  Click({"Gun/Next"});
  EXPECT_EQ(*ProfileManager::rifleGunCurrentId, 3);
  EXPECT_FALSE(session.Find("Gun/Next"));
  Click({"Gun/Back"});
  EXPECT_EQ(*ProfileManager::rifleGunCurrentId, 0);
}

TEST_F(FormLoadoutTest, ABoosterIsChosenByItsFirstPurchaseAndStaysAsItWasLeft) {
  session.Start("UILoadOut");
  PopupManager::SaveReward(Item::Gold, 1000);
  Click({"Armor/Card"});
  Back();
  EXPECT_THAT(FormLoadout::indexBoostersSelected, testing::IsEmpty());
  Click({"Armor/Card", "Window/Buy", "Magnet/Buy", "Window/Buy", "Magnet/Card"});
  const BoosterProfile& boosters = *ProfileManager::boosterProfile;
  EXPECT_EQ(Gold(), 1000 - boosters.GetItemPrice(EBooster::ARMOR) -
                        boosters.GetItemPrice(EBooster::MAGNET));
  EXPECT_TRUE(Shows(Text(Gold())));

  session.Restart("UILoadOut");
  session.Frame();
  EXPECT_THAT(FormLoadout::indexBoostersSelected, testing::ElementsAre(EBooster::ARMOR));
}

}  // namespace
}  // namespace game
