/*
 * Checks how the pause panel gives way to play again: by a count down that each tap restarts, and
 * not before the choice of controls is closed.
 */
#include "gameplay/result/InforGamePlay.h"

#include "level/InLevel.h"
#include "tests/gameplay/PlaySceneTest.h"

namespace game {
namespace {

struct InforGamePlayTest : PlaySceneTest {
  void SetUp() override { StartLevel(); }
  static InforGamePlay& Panel() { return *State().inforGamePlayPause; }
};

TEST_F(InforGamePlayTest, PlayGoesOnThreeSecondsAfterTheLastTap) {
  EventDispatcher::PostEvent(EventID::PAUSE_GAME);
  world.RunFor(1);
  const Vec2 place = LocalSoldier().GetPosition();
  Panel().OnContinue();
  world.RunFor(2);
  // Restarts the three seconds, so play resumes about 5 s after the first tap and not 3 s after
  // it.
  Panel().OnContinue();
  world.RunFor(2.9f);
  EXPECT_EQ(State().EState, EGamePlay::PAUSE);
  EXPECT_EQ(LocalSoldier().GetPosition(), place);
  world.RunFor(0.2f);
  EXPECT_EQ(State().EState, EGamePlay::RUNNING);
  EXPECT_FALSE(Panel().object().isActive());
  EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(InforGamePlayTest, ResumingClosesTheChoiceOfControlsFirst) {
  EventDispatcher::PostEvent(EventID::PAUSE_GAME);
  Panel().ShowSettingController();
  EXPECT_FALSE(Panel().objPause->isActive());
  EventDispatcher::PostEvent(EventID::RESUME_GAME);
  // This resume was spent on closing the choice; it takes another one to go on.
  EXPECT_EQ(State().EState, EGamePlay::PAUSE);
  EXPECT_TRUE(Panel().objPause->isActive());
  EXPECT_FALSE(Panel().control->object().isActive());
}

}  // namespace
}  // namespace game
