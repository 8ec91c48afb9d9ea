/*
 * Plays the loadout screen as a player would: a test starts a scene, clicks objects by their path,
 * and then reads the static profiles or looks for objects and texts on the screen. Gold and items
 * are granted through SaveReward, and Restart starts the scene anew while what was saved lives on.
 * The last test adds a rival client and must connect, create the room and see him arrive, in that
 * order, before the start button is pressed.
 */
#include "menus/loadout/FormLoadout.h"

#include "core/data/SceneString.h"
#include "gameplay/GameMode.h"
#include "multiplayer/Room.h"
#include "player/BoosterProfile.h"
#include "progression/rewards/PowerManager.h"
#include "tests/menus/MenuTest.h"
#include "tools/match/Rival.h"
#include "weapons/profiles/GrenadeProfile.h"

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
  // With only gun 0 and the Spread Gun, which is number 3, in hand, one press goes from 0 straight
  // to 3, past 1 and 2. Nothing owned lies beyond it, so the Next arrow is gone again.
  EXPECT_EQ(*ProfileManager::rifleGunCurrentId, 3);
  EXPECT_FALSE(session.Find("Gun/Next"));
  Click({"Gun/Back"});
  EXPECT_EQ(*ProfileManager::rifleGunCurrentId, 0);
}

TEST_F(FormLoadoutTest, ABoosterIsChosenByItsFirstPurchaseAndStaysAsItWasLeft) {
  session.Start("UILoadOut");
  PopupManager::SaveReward(Item::Gold, 2000);
  Click({"Armor/Card"});
  Back();
  // Looking at a card and backing out chooses nothing. Buying chooses a booster, and the later
  // click on the Magnet card takes that one out again, which is why only ARMOR is left after the
  // restart.
  EXPECT_THAT(FormLoadout::indexBoostersSelected, testing::IsEmpty());
  Click({"Armor/Card", "Window/Buy", "Magnet/Buy", "Window/Buy"});
  EXPECT_TRUE(session.Find("Tooltip/Speech"));
  Click({"Magnet/Card"});
  EXPECT_FALSE(session.Find("Tooltip/Speech"));
  const BoosterProfile& boosters = *ProfileManager::boosterProfile;
  // Taking Magnet out of the choice gives no gold back, so both prices stay spent.
  EXPECT_EQ(Gold(), 2000 - boosters.GetItemPrice(EBooster::ARMOR) -
                        boosters.GetItemPrice(EBooster::MAGNET));
  EXPECT_TRUE(Shows(Text(Gold())));

  session.Restart("UILoadOut");
  session.Frame();
  EXPECT_THAT(FormLoadout::indexBoostersSelected, testing::ElementsAre(EBooster::ARMOR));
}

TEST_F(FormLoadoutTest, AMedkitCostsWhatItsButtonSays) {
  session.Start("UILoadOut");
  PopupManager::SaveReward(Item::Gold, 10'000);
  const int gold = Gold();
  const int price = ProfileManager::boosterProfile->GetItemPrice(EBooster::MEDKIT);
  Click({"Medkit/Plus"});
  EXPECT_TRUE(Shows(Text(price)));
  Click({"Window/Buy"});
  EXPECT_EQ(Gold(), gold - price);
  EXPECT_EQ(ProfileManager::boosterProfile->GetItem(EBooster::MEDKIT), 1);
}

TEST_F(FormLoadoutTest, TheTutorialPaysForOnePurchaseOnly) {
  SetTutorialsDone(session.world(), false);
  session.Start("UILoadOut");
  Click({"Grenade/Next", "Grenade/Plus", "More", "Window/Buy"});
  session.Restart("UILoadOut");
  Click({"Grenade/Plus", "Window/Buy"});
  // The count is read after both attempts, so 2 is what they leave together; the second one ends
  // at the sources of gold instead of a purchase.
  EXPECT_EQ(ProfileManager::grenadesProfile[1]->TotalBomb, 2);
  EXPECT_TRUE(session.Find("Sources/Shop"));
}

TEST_F(FormLoadoutTest, WhereNoFightFollowsThereIsNoStartButton) {
  for (const auto type : {FormLoadout::Shop, FormLoadout::Endless, FormLoadout::CoOp}) {
    // The type is set before the scene starts, so that the screen is built for it.
    FormLoadout::PrepareFor(type);
    session.Start("UILoadOut");
    session.Frame();
    EXPECT_FALSE(session.Find("Right/Start")) << type;
  }
}

TEST_F(FormLoadoutTest, WhoIsTooWeakHearsTheNumberBeforeTheFightAndMayGoOnAllTheSame) {
  // Eight levels won open the ninth. Counted from 0 it is number 8, hence level 8 in the
  // requirement and "Level 8" as the scene at the end, though its button says 1-9.
  WinLevels(8);
  session.Start("UICampaign");
  Click({"Level1-9Boss"});
  const std::string power =
      Text(PowerManager::TotalPower(), " / ",
           PowerManager::TotalPowerRequireCampaign(GameMode::NORMAL, /*level=*/8));
  EXPECT_TRUE(Shows(power));
  Click({"Level/Start"});
  EXPECT_TRUE(Shows(power));
  // Enter leads to the warning first; its Next button goes on to the fight in spite of the missing
  // power.
  session.Press(Key::Enter);
  Click({"WarningUpgrade/Window/Next"});
  EXPECT_TRUE(session.WaitUntil([this] { return Scene() == "Level 8"; }));
}

struct WithRival {
  Rival rival;  // outlives the session, which speaks to his service until its end
};
// Bases are built in the order listed and destroyed in reverse, so WithRival has to stand before
// MenuTest.
struct LoadoutOfRaceTest : WithRival, MenuTest {};

TEST_F(LoadoutOfRaceTest, OnlyTheMasterOfTheRoomStartsIt) {
  rival.Accompany(session);
  FormLoadout::PrepareFor(FormLoadout::PVP);
  session.Start("UILoadOut");
  Room().Connect();
  ASSERT_TRUE(session.WaitUntil([] { return Room().IsConnectedAndReady(); }));
  Room().CreateRoom({});
  ASSERT_TRUE(session.WaitUntil([] { return Room().InRoom(); }));
  rival.Seek(/*isCoOp=*/false);
  ASSERT_TRUE(session.WaitUntil([] { return Room().players().size() == 2; }));

  // The room was created on this side, so the rival is not its master and his event 0 must not
  // start the match. After a second the button must still be there to be clicked, and only that
  // click leads to the PVP scene.
  rival.client->RaiseEvent(0, {}, platform::Receivers::All);
  session.Wait(1);
  session.Click("Right/Start");
  EXPECT_TRUE(session.WaitUntil([&] { return Scene() == SceneString::PVP; }));
}

}  // namespace
}  // namespace game
