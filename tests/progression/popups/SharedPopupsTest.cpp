/*
 * Exercises the popups that the menus share: dialogs, rewards, new ranks, the loading shade and
 * the purchase window. Each test opens them through the popup manager or by granting items, then
 * answers with clicks or the back key. It judges the result by the callbacks, the balances and
 * which windows are still active. Order and waiting matter, because a later popup can cover an
 * earlier one and a reward ignores the back key while its cards appear.
 */
#include <limits>

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/ui/Label.h"
#include "menus/cards/CardReward.h"
#include "menus/shell/MenuManager.h"
#include "player/BoosterProfile.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupBuy.h"
#include "progression/popups/PopupCongratulation.h"
#include "progression/popups/PopupInformation.h"
#include "progression/rewards/RankRewardPopup.h"
#include "tests/progression/popups/MenuPopupTest.h"
#include "weapons/profiles/GrenadeProfile.h"

namespace game {
namespace {

using testing::ElementsAre;
using SharedPopupsTest = MenuPopupTest;

TEST_F(SharedPopupsTest, EveryItemHasAPictureAndAName) {
  for (int i = 1; i < kItemCount; ++i) {
    EXPECT_TRUE(Popups().sprite_Item.at(i)) << NameOf(Item{i});
    EXPECT_NE(PopupManager::NameOfItem(Item{i}), "") << NameOf(Item{i});
  }
}

TEST_F(SharedPopupsTest, TheBackKeyClosesOnePopupAtATimeAndAnswersNo) {
  std::vector<std::string> answers;
  Popups().ShowDialog([&](bool isYes) { answers.push_back(Text("dialog ", +isYes)); }, 1, "?", "");
  Popups().ShowRatePopup([&](bool isYes) { answers.push_back(Text("rate ", +isYes)); });
  // The dialog was opened first, yet it is answered first; the rate popup has to wait for the
  // second press.
  Back();
  EXPECT_THAT(answers, ElementsAre("dialog 0"));
  Back();
  EXPECT_THAT(answers, ElementsAre("dialog 0", "rate 0"));
  EXPECT_FALSE(Popups().CloseAll());
}

TEST_F(SharedPopupsTest, OfANewRankAndARewardTheBackKeyClosesTheOneInFront) {
  const auto reachRank = [](int rank) {
    PopupManager::SaveReward(Item::Exp, DataLoader::rankInfor[rank].Exp);
  };
  // Whichever opens last is in front. In the first round the rank is reached before the reward is
  // shown, so the first press closes the reward; in the second round it is the other way round.
  for (const bool isRankInFront : {false, true}) {
    SCOPED_TRACE(isRankInFront);
    if (!isRankInFront) reachRank(1);
    Popups().ShowCongratulation({{{Item::Gold, 1}}});
    session.Wait(3);
    if (isRankInFront) reachRank(2);
    Back();
    EXPECT_NE(Popups().mRankRewardPopup->isActive, isRankInFront);
    EXPECT_EQ(Popups().mpopupCongratulation->isActive, isRankInFront);
    Back();
  }
}

// A close without a shade is remembered, even a second later, and uses up the next show. The show
// after that must stay open, so the early close counts once.
TEST_F(SharedPopupsTest, ALoadingShadeThatWasClosedTooEarlyClosesOnceItShows) {
  Popups().CloseMiniLoading();
  session.Wait(1);
  Popups().ShowMiniLoading();
  session.Frame();
  EXPECT_FALSE(Popups().IsMiniLoading());
  Popups().ShowMiniLoading();
  session.Wait(1);
  EXPECT_TRUE(Popups().IsMiniLoading());
}

TEST_F(SharedPopupsTest, TwoRanksInOneGrantArePaidAtOnceAndToldInTurn) {
  const auto& ranks = DataLoader::rankInfor;
  const int paid = ranks[1].Gold + ranks[2].Gold;
  int told = 0;
  // The Exp of rank 2 crosses ranks 1 and 2 in one step. The gold of both is there before a window
  // is answered, but the callback waits for the last claim.
  PopupManager::SaveReward(Item::Exp, ranks[2].Exp, "", [&](bool) { ++told; });
  EXPECT_EQ(Gold(), paid);
  for (const int level : {1, 2}) {
    EXPECT_EQ(told, 0);
    EXPECT_EQ(Popups().mRankRewardPopup->infor.Level, level);
    Click("Claim");
  }
  EXPECT_EQ(told, 1);
  session.Restart("Menu");
  session.Frame();
  // One more Exp after the restart would pay or announce the ranks again if their claims had not
  // been saved.
  PopupManager::SaveReward(Item::Exp, 1);
  EXPECT_EQ(Gold(), paid);
  EXPECT_FALSE(Popups().CloseAll());
}

TEST_F(SharedPopupsTest, OnlyAVideoWatchedToItsEndDoublesARewardAndOnlyOnce) {
  // Showing the reward pays nothing by itself, so the gold is still 0 after the aborted video. The
  // full video adds one copy, 1200 gold and 3 fragments, and the two cards become four.
  Popups().ShowCongratulation({{{Item::Gold, 1200}, {Item::Sniper_Fragment, 3}}}, true);
  Back();  // not while the cards appear
  Click("Double");
  Click("Placard/Close");
  EXPECT_EQ(Gold(), 0);

  session.Wait(1);
  Click("Double");
  ASSERT_TRUE(session.WaitUntil([] { return Gold() > 0; }, kVideo));
  EXPECT_EQ(PopupManager::Owned(Item::Sniper_Fragment), 3);
  session.Wait(2);
  EXPECT_EQ(Popups()
                .mpopupCongratulation->object()
                .FindAllInChildren<CardReward>(SceneObject::Reach::Active)
                .size(),
            4u);
  EXPECT_FALSE(session.Find("Double"));
  Click("Continue");
  EXPECT_EQ(Gold(), 1200);
  EXPECT_FALSE(Popups().CloseAll());
}

TEST_F(SharedPopupsTest, ARevealThatIsCutShortFreesTheBackKey) {
  Popups().ShowCongratulation({{{Item::Gold, 1}}});
  // The stack is cleared while the reveal is still running, and the static input block must not
  // outlive it.
  MenuManager::Instance()->ClearPopUpStack();
  EXPECT_FALSE(PopupManager::isblockInput);
}

TEST_F(SharedPopupsTest, RichesStopAtTheLargestNumber) {
  constexpr int kMost = std::numeric_limits<int>::max();
  for (const Item item : {Item::Gold, Item::Gem, Item::Rocket_Fragment}) {
    PopupManager::SaveReward(item, kMost);
    // The second grant would overflow an int if it were simply added.
    PopupManager::SaveReward(item, kMost);
    EXPECT_EQ(PopupManager::Owned(item), kMost) << NameOf(item);
  }
}

// Each bottle costs 100 gold. Without a limit of its own the window stops at 999.
struct PopupBuyTest : MenuPopupTest {
  static PopupBuy& Buy() { return *MenuManager::Instance()->popupBuy; }
  static int Bottles() { return ProfileManager::grenadesProfile[2]->TotalBomb; }
  static void OfferBottles(int most = -1) {
    Buy().Show(PopupBuy::ItemType::Bomb, 2, Item::None, "", nullptr, 100, 0, most);
  }
};

TEST_F(PopupBuyTest, WhoIsShortPaysNothingAndLearnsWhatHeNeeds) {
  const int before = Bottles();
  PopupManager::SaveReward(Item::Gold, 250);
  OfferBottles();
  // Less keeps the amount at 1 and two presses of More make it 3. That costs 300, and the
  // information popup names this full price, not the missing 50.
  for (const char* button : {"Less", "More", "More", "Window/Buy"}) Click(button);
  EXPECT_EQ(Gold(), 250);
  EXPECT_EQ(Bottles(), before);
  EXPECT_EQ(MenuManager::Instance()->popupInformation->card_Solo->value, 300);
  EXPECT_TRUE(session.Find("Sources/Gifts"));
  EXPECT_FALSE(session.Find("Sources/Crates"));
  Back();

  OfferBottles();
  for (const char* button : {"More", "Window/Buy"}) Click(button);
  EXPECT_EQ(Gold(), 50);
  EXPECT_EQ(Bottles(), before + 2);
}

TEST_F(PopupBuyTest, TheAmountStaysWithinItsLimits) {
  OfferBottles();
  Click("Window/Amount");
  // 500 alone would be within the limit, so 999 shows that the digits joined the figure already in
  // the field.
  session.Type("500");
  EXPECT_EQ(Buy().amountBuy, 999);

  PopupManager::SaveReward(Item::Gold, 450);
  OfferBottles(5);
  EXPECT_EQ(Buy().amountBuy, 4);  // all that he can pay
  // The limit of 5 stops the second press. What he can pay does not: five bottles cost 500 and he
  // has 450.
  for (const char* button : {"More", "More"}) Click(button);
  EXPECT_EQ(Buy().amountBuy, 5);
}

}  // namespace
}  // namespace game
