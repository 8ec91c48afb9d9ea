/*
 * Checks the course of a level in the full play scene: loading, starting again and again, pausing
 * with the back key and the clock. The tests drive the game through frames, events and the
 * simulated keyboard, then read the state, the HUD and the captured error log.
 */
#include "gameplay/GameManager.h"

#include "core/Loading.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/InLevel.h"
#include "progression/quests/Mission.h"
#include "tests/gameplay/PlaySceneTest.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {
namespace {

struct GameManagerTest : PlaySceneTest {
  // Starts the scene afresh, so the damage comes from the gun of the new soldier. It returns a
  // number, which stays valid after the next call has replaced the scene.
  float GunDamageIn(const std::string& scene) {
    StartLevel(scene);
    return LocalSoldier().GunCurrent->WeaponCurrent().cacheGunProfile->Damage;
  }
  // One frame held and one released, so that the next call counts as a new press.
  void PressBack() {
    for (const bool isHeld : {true, false}) {
      keyboard->isBackHeld = isHeld;
      world.Frame();
    }
  }
};

TEST_F(GameManagerTest, ALevelStartsWithoutAComplaintAsOftenAsOneLikes) {
  for (int start = 1; start <= 3; ++start) {
    StartLevel();
    EXPECT_THAT(errors, testing::IsEmpty()) << start;
    EXPECT_EQ(*ProfileManager::CountGamePlay, start);
  }
  // The listeners of the scenes before are gone.
  Game().isRescue = true;
  EventDispatcher::PostEvent(EventID::PAUSE_GAME);
  EXPECT_EQ(State().EState, EGamePlay::PAUSE);
  EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(GameManagerTest, ALevelLoadsFromItsFirstFrameUntilItShows) {
  Load("Level 0");
  for (; !Game().isInit; world.Frame()) ASSERT_TRUE(Loading::IsOn());
  ASSERT_TRUE(PlayUntil(EGamePlay::RUNNING));
  EXPECT_FALSE(Loading::IsOn());
}

TEST_F(GameManagerTest, TheSoldiersGunKnowsTheLevelThatAsksTooMuchOfIt) {
  const float usual = GunDamageIn("Level 0");
  // The same soldier's gun does half its damage in level 59.
  EXPECT_FLOAT_EQ(GunDamageIn("Level 59"), usual / 2);
  EXPECT_EQ(Game().Level, 59);
}

TEST_F(GameManagerTest, ALevelWithoutADescriptionIsNotWon) {
  level->isDescribed = false;
  Load("Level 0");
  // RUNNING is never awaited here, since the game leaves for the menu instead and the play is not
  // counted.
  world.RunFor(5);
  EXPECT_EQ(world.sceneName(), "Menu");
  EXPECT_EQ(*ProfileManager::CountGamePlay, 0);
  EXPECT_THAT(errors, testing::ElementsAre("Level 0 has no readable description"));
}

TEST_F(GameManagerTest, TheBackKeyPausesAndResumes) {
  StartLevel();
  PressBack();
  EXPECT_EQ(State().EState, EGamePlay::PAUSE);
  PressBack();
  EXPECT_EQ(State().EState, EGamePlay::PAUSE);  // a count down comes first
  EXPECT_TRUE(PlayUntil(EGamePlay::RUNNING, 4));

  PressBack();
  PressBack();
  world.RunFor(2.5f);
  // The second press started the count down and 2.5 s of it have passed. Had this press not
  // restarted it, play would resume after 0.5 s more, well within the 2.9 s below.
  PressBack();  // it begins anew
  EXPECT_FALSE(PlayUntil(EGamePlay::RUNNING, 2.9f));
  EXPECT_TRUE(PlayUntil(EGamePlay::RUNNING, 0.2f));

  LocalSoldier().HP = 0;
  PressBack();
  EXPECT_EQ(State().EState, EGamePlay::RUNNING);
}

TEST_F(GameManagerTest, TheClockShowsMinutesAndSeconds) {
  StartLevel();
  // Seconds are cut, not rounded, and minutes do not turn into hours: 7439 is 123 * 60 + 59.
  for (const auto& [time, text] :
       {std::pair(59.9f, "00:59"), {60.0f, "01:00"}, {7439.0f, "123:59"}}) {
    Game().ResetTime();
    Game().UpdateTime(time);
    EXPECT_EQ(Hud().textTime->text, text);
  }
}

}  // namespace
}  // namespace game
