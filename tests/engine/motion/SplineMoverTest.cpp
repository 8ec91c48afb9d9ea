/*
 * Sends a marker along spline paths and measures its place after every frame, to see that it keeps
 * an even speed, closes loops smoothly and stops when told. A test makes a path, sets up the
 * mover, calls Follow and then runs the world.
 */
#include "engine/motion/SplineMover.h"

#include <gtest/gtest.h>

#include "engine/World.h"

namespace engine {
namespace {

class SplineMoverTest : public testing::Test {
 protected:
  SplinePath& MakePath(std::vector<Vec2> points, Loop loop) {
    SplinePath& path = world.Create("Path").Add<SplinePath>();
    path.points = std::move(points);
    path.loop = loop;
    return path;
  }
  Vec2 place() const { return mover.object().position(); }

  World world;
  SplineMover& mover = world.Create("Marker").Add<SplineMover>();
};

TEST_F(SplineMoverTest, KeepsItsSpeedOnUnevenPointsAndTellsTheEnd) {
  SplinePath& path = MakePath({{0, 0}, {1, 1}, {6, 0}, {6.5f, 0}}, Loop::None);
  path.object().SetPosition({100, 0});
  int ends = 0;
  mover.finished.Add([&] { ++ends; });
  mover.speed = 6;
  mover.Follow(path);
  Vec2 before = path.PointAt(0);
  EXPECT_EQ(before, (Vec2{100, 0}));
  while (mover.isPlaying()) {
    world.Frame();
    // Speed 6 makes 0.1 units a frame. The last step may be cut short by the end of the path, so
    // it gets the wide tolerance.
    ASSERT_NEAR(Distance(place(), before), 0.1f, mover.isPlaying() ? 0.005f : 0.1f);
    before = place();
  }
  // A further frame must neither move the marker nor tell the end again.
  world.Frame();
  EXPECT_EQ(place(), (Vec2{106.5f, 0}));
  EXPECT_TRUE(mover.hasFinished());
  EXPECT_EQ(ends, 1);
}

TEST_F(SplineMoverTest, GoesRoundAClosedPathWithoutAJump) {
  SplinePath& path = MakePath({{0, 0}, {4, 0}, {4, 4}, {0, 4}}, Loop::Repeat);
  mover.looksAlong = true;
  mover.Follow(path);
  world.Frame();
  Vec2 place = this->place();
  float turn = mover.object().rotation();
  for (float walked = 0; walked < 2 * path.length(); walked += mover.speed * kFrameTime) {
    world.Frame();
    ASSERT_NEAR(Distance(this->place(), place), 0.05f, 0.005f);
    // The limit of 10 degrees a frame also holds at the join from the last point to the first,
    // which the two rounds pass.
    ASSERT_LT(std::abs(DeltaAngle(mover.object().rotation(), turn)), 10);
    place = this->place();
    turn = mover.object().rotation();
  }
  EXPECT_FALSE(mover.hasFinished());
}

TEST_F(SplineMoverTest, ComesBackAndStandsStillWhilePausedOrHeld) {
  mover.speed = 1;
  mover.looksAlong = true;
  mover.Follow(MakePath({{0, 0}, {1, 0}}, Loop::BackAndForth));
  world.RunFor(1.5f);
  // After 1.5 s at speed 1 on a path of length 1, the marker is half way back and looks to the
  // left.
  EXPECT_NEAR(place().x, 0.5f, 1e-3f);
  EXPECT_NEAR(mover.object().right().x, -1, 1e-3f);
  mover.Pause();
  world.RunFor(0.2f);
  mover.Resume();
  world.isPlayHeld = true;
  world.RunFor(0.2f);
  // Either wait of 0.2 s would have moved the marker by 0.2 if pausing or holding had failed.
  EXPECT_NEAR(place().x, 0.5f, 1e-3f);
}

}  // namespace
}  // namespace engine
