/*
 * Walks through menus, shops and quests by pressing Enter and checks what each press led to, by
 * the scene, the gold or the quest state. The waits between presses give windows and buttons time
 * to settle, and one test relies on a press that comes too early doing nothing.
 */
#include "progression/popups/EnterKey.h"

#include "gameplay/GameState.h"
#include "menus/shell/MenuManager.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/quests/DailyQuestProfile.h"
#include "tests/menus/MenuTest.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

using EnterKeyTest = MenuTest;

TEST(EnterKeyAlone, LeadsANewPlayerFromTheFirstMenuIntoTheSecondLevel) {
  Session session;
  session.Start();
  for (const char* fight : {"Tutorial", "Level 0", "Level 1"}) {
    // Forty presses bound the walk, so a dead end in the menus fails the assertion below instead
    // of looping for ever.
    for (int press = 0; press < 40 && session.world().sceneName() != fight; ++press) {
      session.Press(Key::Enter);
      session.Wait(0.7f);
    }
    ASSERT_EQ(session.world().sceneName(), fight);
    // The last fight only has to be reached, while the two before it must be won to get on.
    if (session.world().sceneName() == "Level 1") break;
    session.HandOver(std::make_shared<ScriptedPlayer>());
    const auto hasWon = [] {
      // Healing sits inside the polled condition, so the soldier is healed each time WaitUntil
      // asks.
      HealSoldier();
      return GameState() == EGamePlay::WIN;
    };
    ASSERT_TRUE(session.WaitUntil(hasWon, 300));
    session.HandOver(nullptr);
  }
}

TEST_F(EnterKeyTest, PressesTheLargestGreenButtonAndNothingUnseen) {
  session.Start("Menu");
  Click({"Left/DailyGift"});
  session.Wait(0.5f);
  session.Press(Key::Enter);
  EXPECT_TRUE(session.WaitUntil([this] { return bool(session.Find("Congratulation/Skip")); }));
}

TEST_F(EnterKeyTest, LeadsWhoComesBackToTheStageThatIsNext) {
  WinLevels(3);
  session.Start("UICampaign");
  for (int press = 0; press < 2; ++press) {
    session.Wait(1);
    session.Press(Key::Enter);
  }
  session.WaitForScene("UILoadOut");
  EXPECT_EQ(MenuManager::IDLevelSelect, 3);
}

TEST_F(EnterKeyTest, LeadsToTheStageThatIsNextAtTheChosenDifficulty) {
  WinLevels(12);
  session.Start("UICampaign");
  Click({"Maps/Jungle", "Difficulty/Chosen", "Chooser/Hard"});
  session.Press(Key::Enter);
  session.Wait(0.1f);
  EXPECT_TRUE(Shows("Stage 1 - 1"));
}

TEST_F(EnterKeyTest, WhoKeepsHittingItGetsALevelWheneverTheButtonIsBack) {
  MakeRich();
  session.Start("UIWeapon");
  Click({"Buttons/Upgrade"});
  const int before = Gold();
  session.Press(Key::Enter);
  // The price is measured from the first press, so the test holds whatever the first level costs.
  const int price = before - Gold();
  EXPECT_GT(price, 0);
  session.Press(Key::Enter);
  EXPECT_EQ(Gold(), before - price) << "it is gone for half a second";
  session.Wait(0.6f);
  EXPECT_TRUE(Shows(Text(Gold())));
  session.Press(Key::Enter);
  EXPECT_LT(Gold(), before - price);
}

TEST_F(EnterKeyTest, ClaimsOneQuestAfterTheOther) {
  session.Start("Menu");
  DailyQuestManager& quests = DailyQuestManager::Instance();
  for (const int slot : {2, 5}) quests.Profile(slot).State.setValue(DailyQuestProfile::DONE);
  Click({"Left/Quest"});
  // Slot 5 is claimed first, which leaves slot 2 to be found; after the second claim nothing is
  // ready and the answer is -1.
  for (const int left : {2, -1}) {
    session.Press(Key::Enter);
    EXPECT_EQ(quests.CheckDailyQuest(), left);
    session.Wait(2);
    session.Press(Key::Enter);  // on from the reward
    session.Wait(1);
  }
}

TEST_F(EnterKeyTest, BuysNothingInAShop) {
  MakeRich();
  session.Start("UIWeapon");
  Click({"Gold/Plus"});
  const int gold = Gold();
  for (const std::string_view page : {"GoldTab", "GemTab", "PackTab"}) {
    Click({page});
    session.Press(Key::Enter);
    session.Wait(1);
    EXPECT_EQ(Gold(), gold);
    ASSERT_TRUE(session.Find("Inapp/Window/Close")) << page;
  }
}

}  // namespace
}  // namespace game
