/*
 * Drives whole levels through a Session up to the result screen and checks what is offered there
 * and around it: the video bonus, the sale after a defeat, the rating, the revive and the adverts.
 * The static accessors start from the running game at each call, so after Play they reach the
 * objects of the restarted level. Tests that need the result call Play and then Win or Lose, which
 * both end in SeeResult. Gold is read before and after an action, so only the difference matters.
 */
#include "gameplay/result/ResultOffers.h"

#include <gmock/gmock.h>

#include "core/EventDispatcher.h"
#include "core/data/DataLoader.h"
#include "engine/ui/UiRect.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/UIMiniMap.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/InLevel.h"
#include "menus/shell/CardBase.h"
#include "online/adverts/AdiveryManager.h"
#include "platform/adverts/AdvertService.h"
#include "platform/store/Store.h"
#include "player/PlayerMain.h"
#include "progression/popups/PopupManager.h"
#include "tools/Saves.h"
#include "tools/Session.h"

namespace game {
namespace {

struct ResultOffersTest : testing::Test {
  static GameStateManager& State() { return *Game().StateManager; }
  static PopupWinLost& Screen() { return *State().popupEndMission; }
  static ResultOffers& Offers() { return *Screen().object().Find<ResultOffers>(); }
  static int Gold() { return PopupManager::Owned(Item::Gold); }

  // A failed ASSERT leaves only this helper; the test that called it goes on.
  void Play(std::string_view level) {
    SetTutorialsDone(session.world(), true);
    session.Restart(level);
    ASSERT_TRUE(session.WaitUntil(IsGameRunning));
  }
  void SeeResult() {
    ASSERT_TRUE(session.WaitUntil([] { return Screen().isShowDone; }));
    session.Wait(0.5f);
  }
  void Lose(float progress) {
    // Has to be set before the game over, since the offer made there depends on it: 0.3 brings no
    // bonus, 0.31 does.
    session.world().FindFirst<UIMiniMap>(SceneObject::Reach::All)->percent_distance_completed =
        progress;
    State().GameOverNow();
    SeeResult();
  }
  // The victory is announced by its event instead of being fought for. The popups that hold a
  // "Claim" are then closed one by one, with half a second for the next to come up, so the test
  // finds the bare result.
  void Win() {
    EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
    SeeResult();
    while (session.Find("Claim")) {
      session.Press(Key::Back);
      session.Wait(0.5f);
    }
  }

  Session session;
};

TEST_F(ResultOffersTest, AllRewardsOfAFirstVictoryStandBesideTheVideosButton) {
  constexpr int kMost = 9;  // three missions, coins, the gems of a boss and of a VIP
  Play("Level 0");
  Win();
  const FactoryObject& cards = *Screen().listReward;
  // Gold is revealed again and again just to fill the row. The loop ends only because a repeated
  // item gets a further card instead of adding to the one already shown.
  while (std::ranges::count_if(cards.listObjs, &SceneObject::isActive) < kMost)
    Screen().Reveal(Item::Gold, 1);
  session.Wait(0.5f);
  // The left edge in pixels, from the centre and half the width: a centre at 300 and a width of 80
  // give 260.
  const auto left = [this](SceneObject& object) {
    return session.PixelsOf(object).x - UiRect::Of(object).Width() / 2;
  };
  SceneObject& first = *cards.listObjs[0];
  // The row grows leftward from the button. So the first card must end before the button begins,
  // and the ninth must not stick out beyond the left edge of the row's parent.
  EXPECT_LE(left(first) + UiRect::Of(first).Width(), left(*Offers().btn_Bonus));
  EXPECT_GE(left(*cards.listObjs[kMost - 1]), left(*cards.object().parent()));
}

TEST_F(ResultOffersTest, TheVideoPaysWhatItsButtonSays) {
  Play("Level 0");
  Win();
  const int before = Gold();
  const int promised = std::stoi(Offers().txtCoinVideoReward->text);
  EXPECT_THAT(promised, testing::AllOf(testing::Ge(500), testing::Lt(1000)));
  session.Click("Rewards/Bonus");
  session.Press(Key::Back);  // closes the video, and not the result
  session.Wait(1);
  // A video closed early pays nothing, yet its button stays and can be clicked again.
  EXPECT_EQ(Gold(), before);
  session.Click("Rewards/Bonus");
  session.Wait(5.1f);
  EXPECT_EQ(Gold(), before + promised);
  const Ref<SceneObject>& card = Screen().listReward->listObjs.at(2);  // behind gold and experience
  EXPECT_TRUE(card->Find<CardBase>()->obj_Note->isActive());
  EXPECT_FALSE(session.Find("Rewards/Bonus"));
}

TEST_F(ResultOffersTest, TheVideosButtonComesWithThePanelAndTakesNoPressOfTheFight) {
  Play("Level 0");
  // Taken while the button is still hidden, so that the taps land where it will appear.
  const Vec2 place = session.PixelsOf(*Offers().btn_Bonus);
  const auto fire = [&](float seconds) {
    const float end = session.world().levelTime() + seconds;
    while (session.world().levelTime() < end) {
      session.Tap(place);
      session.Wait(0.15f);
    }
  };
  EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  fire(1.7f);
  EXPECT_FALSE(Offers().btn_Bonus->isActive());
  fire(0.3f);
  EXPECT_TRUE(Offers().btn_Bonus->isActive());
  fire(2);
  EXPECT_TRUE(Offers().btn_Bonus->isActive());
  EXPECT_FALSE(Screen().isShowDone) << "and hurries nothing";
  session.Wait(0.5f);
  const int before = Gold();
  session.Click("Rewards/Bonus");
  session.Wait(5.1f);
  EXPECT_GT(Gold(), before);
}

TEST_F(ResultOffersTest, AMatchLeadsBackToTheLobbyFromWhichItCame) {
  SetTutorialsDone(session.world(), true);
  for (const char* lobby : {"UICoOp", "UIPvp"}) {
    session.Start(lobby);
    session.Wait(0.1f);
    session.Start("Level 0");
    ASSERT_TRUE(session.WaitUntil(IsGameRunning));
    // The outcome is set by hand, so no match has to be played to its end.
    Screen().state = EndMission::CoOpLost;
    Screen().OnReStart();
    session.WaitForScene(lobby);
  }
}

TEST_F(ResultOffersTest, ALossBringsASaleButABonusOnlyToWhoGotFar) {
  // The second 0.31 is there on purpose: it shows that a bonus received after one defeat does not
  // use up that of the next.
  for (const float progress : {0.3f, 0.31f, 0.31f}) {
    Play("Level 0");
    int sales = 0;
    // Added after Play, which brings the screen of this round, and before Lose, during which the
    // sale is announced.
    Offers().saleIsDue.Add(&Offers(), [&](ResultOffers::Sale) { ++sales; });
    Lose(progress);
    // The f matters: as a float, 0.3 lies slightly above the double 0.3, so without the suffix the
    // first round would count as far enough.
    EXPECT_EQ(Offers().btn_Bonus->isActive(), progress > 0.3f);
    EXPECT_EQ(sales, 1);
    if (progress <= 0.3f) continue;
    session.Click("Rewards/Bonus");  // which the next defeat offers all the same
    session.Wait(5.1f);
    EXPECT_TRUE(Offers().isReceived);
  }
}

TEST_F(ResultOffersTest, ANewRankWaitsForTheEndAndARefusedRatingStaysAway) {
  platform::Store::installed = std::make_shared<platform::StandInStore>();
  Play("Level 2");
  // One point short of the rank, so that the experience won in this level is enough to reach it.
  PopupManager::SaveReward(Item::Exp, DataLoader::rankInfor[1].Exp - 1);
  EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  session.Wait(3);
  EXPECT_FALSE(session.Find("Claim"));
  // Posts the event once more, but here it serves to wait for the finished result and to close the
  // claim that was held back until then.
  Win();
  session.Click("Later");
  Play("Level 2");
  Win();
  EXPECT_FALSE(session.Find("Later"));
  // The store is static and would otherwise stay installed for the tests that follow.
  platform::Store::installed = nullptr;
}

TEST_F(ResultOffersTest, AVideoRevivesAndTheTimeToDecideWaitsForIt) {
  Play("Level 0");
  const Ref<PlayerMain> player = Game().player;
  session.Wait(3);
  player->AddHealthPoint(-1e6f, EWeapon::NONE);
  session.Wait(2);
  session.Click("ForVideo");
  // The first video is closed before its end and revives nobody. The offer must still be open
  // afterwards, so the seconds spent watching cannot have counted against the time to decide.
  session.Wait(4.5f);
  session.Click("Placard/Close");
  session.Wait(1);
  session.Click("ForVideo");
  ASSERT_TRUE(session.WaitUntil(IsGameRunning, 9));
  EXPECT_EQ(player->PercentHP(), 1);
}

TEST_F(ResultOffersTest, WhoIsStillFiringWhenTheOfferOpensPaysNothing) {
  Vec2 price;
  // The first round only finds out where the price appears. The second taps that place from the
  // moment of death, 20 times 0.15 or about 3 seconds, while the offer opens; the 5000 gold make
  // sure that a tap could have paid.
  for (const bool isFiring : {false, true}) {
    Play("Level 0");
    session.Wait(3);
    PopupManager::SaveReward(Item::Gold, 5000);
    const int before = Gold();
    LocalSoldier().AddHealthPoint(-1e6f, EWeapon::NONE);
    for (int tap = 0; isFiring && tap < 20; ++tap) {
      session.Tap(price);
      session.Wait(0.15f);
    }
    EXPECT_EQ(Gold(), before);
    ASSERT_TRUE(session.WaitUntil([&] { return static_cast<bool>(session.Find("ForGold")); }, 3));
    price = session.PixelsOf(*session.Find("ForGold"));
  }
}

TEST_F(ResultOffersTest, AnAdvertBeforeALevelHoldsPlayAndOneAfterItLeadsToTheMenu) {
  session.Start("Menu");
  session.Wait(0.1f);
  AdiveryManager::Instance()->object().Find<platform::AdvertService>()->Configure(
      "game", platform::AdvertStock::all);
  session.Wait(2);
  session.Start("Level 0");
  ASSERT_TRUE(session.WaitUntil([&] { return static_cast<bool>(session.Find("Placard/Close")); }));
  session.Frame();
  EXPECT_TRUE(session.world().isPlayHeld);
  // Closes the advert; the same key pressed later, in the running level, opens the pause with its
  // menu button.
  session.Press(Key::Back);
  ASSERT_TRUE(session.WaitUntil(IsGameRunning));
  session.Press(Key::Back);
  session.Wait(0.5f);
  session.Click("Buttons/Menu");
  session.Click("Placard/Close");
  session.WaitForScene("Menu");
}

}  // namespace
}  // namespace game
