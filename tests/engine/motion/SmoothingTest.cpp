/*
 * Runs the smoothing functions frame by frame, handing the same velocity back in each time, since
 * that is where the motion is kept between calls. Numbers, points and angles are checked for
 * overshoot, speed limit and direction.
 */
#include "engine/motion/Smoothing.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

TEST(SmoothingTest, ApproachesWithoutOvershootAndKeepsItsPace) {
  float value = 0, velocity = 0, before = 0;
  for (int frame = 1; frame <= 120; ++frame) {
    value = Smoothed(value, 10, velocity, 0.3f, kAnySpeed, kFrameTime);
    ASSERT_GE(value, before);
    ASSERT_LE(value, 10);
    before = value;
    // This is a critically damped spring at rate 2 / 0.3: over frame / 60 seconds the exponent
    // comes to frame / 9.
    const float spring = 10 * (1 - (1 + frame / 9.0f) * std::exp(-frame / 9.0f));
    ASSERT_NEAR(value, spring, 0.05f);
  }
  EXPECT_NEAR(value, 10, 0.01f);
}

TEST(SmoothingTest, AFastValueStopsAtTheTargetInsteadOfPassingIt) {
  float velocity = 1000;
  EXPECT_EQ(Smoothed(0, 1, velocity, 0.3f, kAnySpeed, kFrameTime), 1);
  EXPECT_EQ(velocity, 0);
  Vec2 speed{0, -1000};
  EXPECT_EQ(Smoothed({0, 0}, {0, -1}, speed, 0.3f, kAnySpeed, kFrameTime), (Vec2{0, -1}));
}

TEST(SmoothingTest, TheSpeedLimitHolds) {
  float value = 0, velocity = 0;
  Vec2 point, speed;
  for (int frame = 0; frame < 60; ++frame) {
    value = Smoothed(value, 100, velocity, 0.2f, 3, kFrameTime);
    point = Smoothed(point, {60, 80}, speed, 0.2f, 3, kFrameTime);
  }
  EXPECT_NEAR(velocity, 3, 0.2f);
  EXPECT_NEAR(speed.Length(), 3, 0.2f);
  // One second at no more than 3 per second cannot get beyond 3.
  EXPECT_LT(value, 3);
}

TEST(SmoothingTest, AnglesTakeTheShortestWay) {
  float velocity = 0;
  const float next = SmoothedAngle(350, 10, velocity, 0.3f, kAnySpeed, kFrameTime);
  EXPECT_GT(next, 350);
  EXPECT_LT(next, 370);
  // From 10 to 350 the short way is 20 degrees down, so a step of 5 gives 5.
  EXPECT_FLOAT_EQ(AngleMovedToward(10, 350, 5), 5);
  EXPECT_EQ(MovedToward(1, -3, 10), -3);
  EXPECT_EQ(MovedToward(Vec2{0, 0}, Vec2{30, 40}, 5), (Vec2{3, 4}));
}

}  // namespace
}  // namespace engine
