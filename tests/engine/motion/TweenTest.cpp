/*
 * Runs tweens on a door and checks their values, timing, callbacks and endings. A tween is started
 * by a static call that names its object, is refined by chained calls such as Delay or Then, and
 * moves on only as the world runs its frames. Expected values come from the share of the time that
 * has passed. PresetTween is tested as a component whose settings are filled in before it is
 * played.
 */
#include "engine/motion/Tween.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/LogCapture.h"
#include "engine/World.h"
#include "engine/motion/Appearance.h"
#include "engine/motion/PresetTween.h"
#include "engine/ui/UiRect.h"

namespace engine {
namespace {

// Gives Recolor and Fade a colour to work on.
struct Painted : Component, Colored<Painted> {
  Color color;
};

class TweenTest : public testing::Test {
 protected:
  World world;
  SceneObject& door = world.Create("Door");
};

TEST_F(TweenTest, ArrivesOnTimeAndThenCalls) {
  int calls = 0;
  door.SetPosition({1, 7});
  Tween tween = Tween::MoveX(door, 3, 1).Then([&] { ++calls; });
  world.RunFor(0.5f);
  EXPECT_NEAR(door.position().x, 2, 1e-4f);
  // Stops one frame short of the end, so that the next frame alone must bring both the arrival and
  // the call.
  world.RunFor(0.5f - kFrameTime);
  EXPECT_EQ(calls, 0);
  EXPECT_TRUE(tween.IsRunning());
  world.Frame();
  EXPECT_EQ(door.position(), (Vec2{3, 7}));
  EXPECT_EQ(calls, 1);
  EXPECT_FALSE(tween.IsRunning());
}

TEST_F(TweenTest, ChangesEveryProperty) {
  SceneObject& room = world.Create("Room");
  room.SetPosition({10, 0});
  door.SetParent(room);
  door.SetLocalRotation(350);
  Painted& paint = door.Add<Painted>();
  Tween::Move(door, {12, 2}, 0);
  Tween::Scale(door, {2, 3}, 0);
  Tween::Turn(door, 20, 1);
  Tween::Recolor(door, {1, 0, 0, 1}, 0);
  Tween::Fade(door, 0.5f, 0);
  world.Frame();
  // Move aims at a place in the world: 12 less the room's 10 leaves a local x of 2.
  EXPECT_EQ(door.localPosition(), (Vec2{2, 2}));
  EXPECT_EQ(door.localScale(), (Vec2{2, 3}));
  // Red comes from Recolor, and the alpha of 0.5 from Fade, which was started after it.
  EXPECT_EQ(paint.color, (Color{1, 0, 0, 0.5f}));
  // 30 degrees in one second make half a degree in the first frame.
  EXPECT_NEAR(door.localRotation(), 350.5f, 1e-3f);  // the short way to 20
  Tween::MoveLocalY(door, 5, 0);
  world.Frame();
  EXPECT_EQ(door.position(), (Vec2{12, 5}));
}

TEST_F(TweenTest, RepeatsAndTurnsBack) {
  float again = 0, swinging = 0, twice = 0;
  int ends = 0;
  Tween::Value(door, 0, 1, 1, [&](float value) { again = value; }).Repeat();
  Tween::Value(door, 0, 1, 1, [&](float value) { swinging = value; }).BackAndForth();
  Tween::Value(door, 0, 1, 1, [&](float value) { twice = value; }).BackAndForth(2).Then([&] {
    ++ends;
  });
  // After 1.25 s the repeating value is a quarter into its second round, and the swinging one a
  // quarter of the way back.
  world.RunFor(1.25f);
  EXPECT_NEAR(again, 0.25f, 1e-3f);
  EXPECT_NEAR(swinging, 0.75f, 1e-3f);
  world.RunFor(1);
  EXPECT_NEAR(swinging, 0.25f, 1e-3f);
  // BackAndForth(2) counts single passes: one there and one back, so it ends at 0 after 2 s.
  EXPECT_EQ(twice, 0);
  EXPECT_EQ(ends, 1);
}

TEST_F(TweenTest, StartsFromWhatItFindsAfterItsDelay) {
  Tween::MoveY(door, 10, 1).Delay(1);
  world.RunFor(0.5f);
  door.SetPosition({0, 8});
  world.RunFor(0.5f);
  EXPECT_EQ(door.position().y, 8);
  world.RunFor(0.5f);
  // The start is read when the delay is over, so half way from 8 to 10 is 9.
  EXPECT_NEAR(door.position().y, 9, 1e-3f);
}

TEST_F(TweenTest, StandsStillWhilePausedOrHeld) {
  float menu = 0;
  Tween gate = Tween::MoveX(door, 1, 1);
  Tween::Value(door, 0, 1, 1, [&](float value) { menu = value; }).EvenWhileHeld();
  gate.Pause();
  world.RunFor(0.25f);
  gate.Resume();
  world.isPlayHeld = true;
  world.RunFor(0.25f);
  // The gate lost the first 0.25 s to its pause and the second to the hold, while the menu value
  // ran through both.
  EXPECT_EQ(door.position().x, 0);
  EXPECT_NEAR(menu, 0.5f, 1e-3f);
  world.isPlayHeld = false;
  world.RunFor(1);
  EXPECT_EQ(door.position().x, 1);
}

TEST_F(TweenTest, EndsWithItsObjectOrWhenCancelled) {
  int calls = 0;
  const auto count = [&] { ++calls; };
  SceneObject& other = world.Create("Other");
  Tween::MoveX(other, 1, 1).Then(count);
  Tween::MoveX(door, 1, 1).Then(count);
  // Cancels its own tween too from inside its setter, and even then its Then is not called.
  Tween::Value(door, 0, 1, 1, [&](float) { Tween::CancelAllOf(door); }).Then(count);
  EXPECT_TRUE(Tween::IsAnyRunningOn(door));
  other.Destroy();
  world.Frame();
  EXPECT_FALSE(Tween::IsAnyRunningOn(door));
  world.RunFor(2);
  EXPECT_EQ(calls, 0);
}

TEST_F(TweenTest, ACallbackMayStartTheNextAndAFailureEndsOnlyItsOwn) {
  const LogCapture silence;
  Tween::Fade(door, 0, 1);  // nothing here has a colour
  // Each callback starts a new tween while the world is still busy with the ones that end in this
  // frame.
  for (int i = 0; i < 20; ++i)
    Tween::Value(door, 0, 1, 0, [](float) {}).Then([this] { Tween::MoveX(door, 4, 0); });
  world.Frame();
  world.Frame();
  EXPECT_EQ(door.position().x, 4);
  EXPECT_FALSE(Tween::IsAnyRunningOn(door));
}

TEST_F(TweenTest, APresetPlaysResetsAndPulses) {
  PresetTween& slide = door.Add<PresetTween>();
  slide.from = {-3, 1};
  slide.to = {5, 1};
  slide.seconds = 1;
  int ends = 0;
  slide.finished.Add([&] { ++ends; });
  slide.PlayFromStart();
  world.RunFor(0.5f);
  EXPECT_NEAR(door.localPosition().x, 1, 1e-3f);
  // Playing on from the middle must still lead to just one finish.
  slide.PlayForward();
  world.RunFor(1);
  EXPECT_EQ(door.localPosition(), (Vec2{5, 1}));
  EXPECT_EQ(ends, 1);
  slide.ResetToStart();
  EXPECT_EQ(door.localPosition(), (Vec2{-3, 1}));

  UiRect::Of(world.Create("Canvas")).size = {100, 100};
  SceneObject& sign = world.Create("Sign", world.Find("Canvas"));
  UiRect::Of(sign).anchors = Anchors::At(Spot::TopRight);
  PresetTween& drop = sign.Add<PresetTween>();
  drop.to = {-10, -20};
  drop.PlayForward();
  world.RunFor(1);
  // The top right corner of a canvas of 100 by 100 lies at (50, 50) from its middle; adding (-10,
  // -20) gives (40, 30).
  EXPECT_EQ(sign.localPosition(), (Vec2{40, 30}));

  PresetTween& pulse = door.Add<PresetTween>();
  pulse.change = PresetTween::Change::Scale;
  pulse.from = {1, 1};
  pulse.to = {1.2f, 1.2f};
  pulse.loop = Loop::BackAndForth;
  pulse.startsItself = true;
  // The preset starts itself when its object is switched on, so the door is put off and on after
  // the settings are made.
  door.Switch(false);
  door.Switch(true);
  world.RunFor(0.3f);
  EXPECT_NEAR(door.localScale().x, 1.2f, 1e-3f);
  world.RunFor(0.3f);
  EXPECT_NEAR(door.localScale().x, 1, 1e-3f);
}

}  // namespace
}  // namespace engine
