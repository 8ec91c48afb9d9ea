/*
 * Checks how the state manager gets from a lost or won game to its end, and what holds the play
 * meanwhile. A loss takes effect after a delay of about a second, in which a win, a cut scene or a
 * second loss may still arrive; the tests post events at chosen moments within that delay and read
 * the state after it.
 */
#include "gameplay/GameStateManager.h"

#include "gameplay/result/PopupRescue.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/InLevel.h"
#include "progression/quests/Mission.h"
#include "tests/gameplay/PlaySceneTest.h"

namespace game {
namespace {

struct GameStateManagerTest : PlaySceneTest {
  void SetUp() override { StartLevel(); }
  static bool IsOfferOpen() { return State().popupRescue->object().isActive(); }
  static EndMission Outcome() { return State().popupEndMission->state; }
};

TEST_F(GameStateManagerTest, TheDeadAreOfferedToGoOnOnce) {
  EventDispatcher::PostEvent(EventID::LOST_GAME);
  world.RunFor(0.5f);
  EXPECT_FALSE(IsOfferOpen());
  EventDispatcher::PostEvent(EventID::LOST_GAME);  // the time is over as well
  // This makes 1.1 s since the first loss but 0.6 s since the second. The offer is open by now, so
  // the second event did not restart the delay.
  world.RunFor(0.6f);
  EXPECT_TRUE(IsOfferOpen());
  EXPECT_TRUE(world.isPlayHeld);
  world.RunFor(1);
  EXPECT_EQ(State().EState, EGamePlay::PAUSE);

  State().popupRescue->ReviveSuccess(1);
  EXPECT_EQ(State().EState, EGamePlay::RUNNING);
  world.Frame();
  EXPECT_FALSE(world.isPlayHeld);

  // The one revive is used up, so this fall leads straight to the result without an offer.
  EventDispatcher::PostEvent(EventID::LOST_GAME);
  world.RunFor(1.1f);
  EXPECT_EQ(State().EState, EGamePlay::LOST);
  EXPECT_EQ(Outcome(), EndMission::CampaignLost);
}

TEST_F(GameStateManagerTest, WhoWinsWhileHeFallsHasWon) {
  Game().isRescue = true;
  EventDispatcher::PostEvent(EventID::LOST_GAME);
  // Still within the delay, so the win can replace the loss.
  world.RunFor(0.5f);
  EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  world.RunFor(1);
  EXPECT_EQ(State().EState, EGamePlay::WIN);
  EXPECT_EQ(Outcome(), EndMission::CampaignWin);
}

TEST_F(GameStateManagerTest, WhereNoOfferCanOpenTheGameIsLost) {
  EventDispatcher::PostEvent(EventID::LOST_GAME);
  // The soldier's health is untouched here. In the next test it is zero, and there the offer waits
  // for the cut scene to end instead of the game being lost.
  State().SetPreview();
  world.RunFor(1.1f);
  EXPECT_FALSE(IsOfferOpen());
  EXPECT_EQ(State().EState, EGamePlay::LOST);
}

TEST_F(GameStateManagerTest, ACutSceneThatBeginsAsHeFallsDelaysTheOffer) {
  LocalSoldier().HP = 0;
  EventDispatcher::PostEvent(EventID::LOST_GAME);
  State().SetPreview();
  world.RunFor(5);
  State().GoOn();
  world.RunFor(0.1f);
  EXPECT_TRUE(IsOfferOpen());
}

TEST_F(GameStateManagerTest, OnlyTheOpenPauseHoldsTheScene) {
  // Setting the state alone does not open the pause panel, so the world keeps running.
  State().EState = EGamePlay::PAUSE;  // as gates do
  world.Frame();
  EXPECT_FALSE(world.isPlayHeld);
  State().EState = EGamePlay::RUNNING;

  EventDispatcher::PostEvent(EventID::PAUSE_GAME);
  world.Frame();
  EXPECT_TRUE(world.isPlayHeld);
  EventDispatcher::PostEvent(EventID::RESUME_GAME);
  world.Frame();
  EXPECT_FALSE(world.isPlayHeld);
}

TEST_F(GameStateManagerTest, OthersMayHoldPlayTooButNeverOnline) {
  SceneObject& shop = world.Create("Shop");
  SceneObject& lesson = world.Create("Lesson");
  State().Hold(shop);
  State().Hold(lesson);
  // The shop still holds, so releasing one holder must not let the clock go on.
  State().Release(lesson);
  world.Frame();
  const float time = Game().mMission->TimeGamePlay;
  world.RunFor(1);
  EXPECT_EQ(Game().mMission->TimeGamePlay, time);

  GameMode::Instance().Style = GameMode::MultiPlayer;
  // Online the hold is ignored even though the shop has not released it.
  EXPECT_FALSE(State().IsHeld());
  GameMode::Instance().Style = GameMode::SinglPlayer;
  // A holder that is switched off no longer counts, even without a call to Release().
  shop.Switch(false);
  world.RunFor(1);
  EXPECT_GT(Game().mMission->TimeGamePlay, time);
}

}  // namespace
}  // namespace game
