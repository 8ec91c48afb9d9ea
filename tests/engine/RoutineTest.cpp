/*
 * Runs routines on a small component that writes a letter at each step and a '|' in each frame, so
 * one string shows what ran and in which order. The first stretch of a routine runs inside
 * StartRoutine, the rest as World::Frame resumes it.
 */
#include "engine/Routine.h"

#include <gtest/gtest.h>

#include <stdexcept>
#include <string>

#include "engine/LogCapture.h"
#include "engine/World.h"

namespace engine {
namespace {

struct Walker : Component {
  std::string steps;

  Routine Walk() {
    steps += 'a';
    co_await NextFrame();
    steps += 'b';
    co_await Seconds(0.1f);
    steps += 'c';
  }
  Routine WalkTwice() {
    co_await Walk();
    co_await Walk();
    steps += '.';
  }
  Routine SwitchOwnObjectOff() {
    co_await NextFrame();
    object().Switch(false);
    steps += 'x';
    co_await NextFrame();
    steps += 'y';
  }
  Routine Stumble() {
    co_await NextFrame();
    throw std::runtime_error("stumbled");
  }
  Routine WatchEnd() {
    co_await EndOfFrame();
    steps += 'e';
  }
  // Comes before the resumed routines of a frame, hence "a|b" after the first one.
  void EachFrame() override { steps += '|'; }
};

class RoutineTest : public testing::Test {
 protected:
  World world;
  SceneObject& object = world.Create("walker");
  Walker& walker = object.Add<Walker>();
};

TEST_F(RoutineTest, RunsToTheFirstWaitAtOnceAndThenFrameByFrame) {
  const RoutineHandle handle = walker.StartRoutine(walker.Walk());
  EXPECT_EQ(walker.steps, "a");
  world.Frame();
  EXPECT_EQ(walker.steps, "a|b");
  // A wait of 0.1 s is six frames at 60 a second: five leave the routine waiting and the sixth
  // adds the 'c'.
  for (int frame = 0; frame < 5; ++frame) world.Frame();
  EXPECT_TRUE(handle.IsRunning());
  world.Frame();
  EXPECT_EQ(walker.steps, "a|b||||||c");
  EXPECT_FALSE(handle.IsRunning());
}

TEST_F(RoutineTest, WaitsForAnother) {
  walker.StartRoutine(walker.WalkTwice());
  world.RunFor(1);
  std::erase(walker.steps, '|');
  EXPECT_EQ(walker.steps, "abcabc.");
}

TEST_F(RoutineTest, StopsForGoodWhenItsObjectIsSwitchedOff) {
  walker.StartRoutine(walker.SwitchOwnObjectOff());
  walker.After(0.5f, [this] { walker.steps += 'z'; });
  world.Frame();
  // Switching on again revives neither the routine nor the delayed call, so neither 'y' nor 'z' is
  // written.
  object.Switch(true);
  world.RunFor(1);
  std::erase(walker.steps, '|');
  EXPECT_EQ(walker.steps, "x");
}

TEST_F(RoutineTest, AFailureEndsItAndNothingElse) {
  // The counter is shared by the whole program, so only its growth counts.
  const int caught = Log::guardsCaught;
  const LogCapture silence;
  const RoutineHandle handle = walker.StartRoutine(walker.Stumble());
  walker.StartRoutine(walker.WatchEnd());
  world.Frame();
  EXPECT_EQ(Log::guardsCaught, caught + 1);
  EXPECT_FALSE(handle.IsRunning());
  EXPECT_EQ(walker.steps, "|e");
}

TEST_F(RoutineTest, ARoutineStartedInAFrameWaitsForTheNextOne) {
  struct Starter : Component {
    void AtStart() override { StartRoutine(Count()); }
    Routine Count() {
      // True from the outset, yet the routine starts in frame 1 and goes on in frame 2.
      co_await Until([] { return true; });
      frame = world().frameNumber();
    }
    long frame = 0;
  };
  Starter& starter = object.Add<Starter>();
  world.RunFor(1);
  EXPECT_EQ(starter.frame, 2);
}

TEST_F(RoutineTest, StandsStillWhilePlayIsHeldUnlessItBelongsToTheInterface) {
  SceneObject& panel = world.Create("panel");
  // The label is a child of the panel and takes this over; the walker gets only the 'a' that
  // StartRoutine itself runs.
  panel.RunWhileHeld(true);
  Walker& label = world.Create("label", panel).Add<Walker>();
  walker.StartRoutine(walker.Walk());
  label.StartRoutine(label.Walk());
  world.isPlayHeld = true;
  world.RunFor(1);
  std::erase(walker.steps, '|');
  std::erase(label.steps, '|');
  EXPECT_EQ(walker.steps, "a");
  EXPECT_EQ(label.steps, "abc");
}

}  // namespace
}  // namespace engine
