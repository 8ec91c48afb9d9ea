/*
 * Checks how far the view may go, on the level of LevelTest with a view 12.8 wide. GoTo cuts the
 * camera to its goal, so positions can be compared at once. Boundaries come from the level itself,
 * from holds laid over them and from checkpoints.
 */
#include "level/camera/CameraController.h"

#include "tests/level/LevelTest.h"

namespace game {
namespace {

using CameraControllerTest = LevelTest;

TEST_F(CameraControllerTest, TheViewGoesBackNoFurtherThanTwoUnits) {
  GoTo(30);
  GoTo(0);
  // Half a view and the two units: 6.4 + 2 = 8.4. The boundary stays at 21.6, which puts the
  // camera's middle at 28.
  EXPECT_NEAR(boundaries->LeftBoundary, 30 - 8.4f, 0.01f);
  EXPECT_NEAR(camera->Position().x, 28, 0.01f);
}

TEST_F(CameraControllerTest, WhatIsHeldShowsTheLevelsOwnBoundariesAgainAsTheyAreByThen) {
  GoTo(30);
  ViewHold fight = camera->HoldView({.left = 25, .right = 39});
  {
    const ViewHold lift = camera->HoldView({.right = 45});
    GoTo(50);
    EXPECT_NEAR(camera->viewPos.maxX, 45, 0.01f);
  }
  GoTo(50);
  EXPECT_NEAR(camera->viewPos.maxX, 39, 0.01f);
  // Changes the level's own boundary under the hold; once that is let go, 60 must show and not the
  // 100 from before.
  camera->NewBoundaryRight(60, /*isTween=*/false);
  fight.reset();
  GoTo(90);
  EXPECT_NEAR(camera->viewPos.maxX, 60, 0.01f);
  EXPECT_NEAR(camera->LeftCamera(), 60 - 6.4f - 8.4f, 0.01f);
}

TEST_F(CameraControllerTest, EverybodyReadsTheViewFromItsFields) {
  GoTo(10);
  EXPECT_NEAR(camera->viewPos.minX, 3.6f, 0.01f);
  EXPECT_NEAR(camera->viewPos.maxY, 3.6f, 0.01f);
  SceneObject& thing = world.Create("Thing");
  // The right edge is at 10 + 6.4 = 16.4, between the two places tried.
  thing.SetPosition({16.3f, 0});
  EXPECT_TRUE(camera->IsInView(thing));
  thing.SetPosition({16.5f, 0});
  EXPECT_FALSE(camera->IsInView(thing));
}

TEST_F(CameraControllerTest, ACheckpointOpensTheLevelAtItsOwnPace) {
  camera->NewCheckpoint(false, 15);  // there is none yet
  EXPECT_EQ(boundaries->RightBoundary, 100);

  DataLoader::LevelDataCurrent = std::make_shared<LevelData>();
  DataLoader::LevelDataCurrent->points = {{.checkpoint_pos_x = 40}, {.checkpoint_pos_x = 70}};
  camera->NewCheckpoint(false, 15);  // the player has not reached the first one
  EXPECT_EQ(boundaries->RightBoundary, 100);

  game.CheckPoint = 0;
  camera->NewCheckpoint(false, 15);
  EXPECT_EQ(boundaries->RightBoundary, 40);

  game.CheckPoint = 7;  // the last one holds
  camera->NewCheckpoint(true, 1);
  world.RunFor(1);
  // Halfway from 40 to 70.
  EXPECT_NEAR(boundaries->RightBoundary, 55, 0.1f);
  camera->NewCheckpoint(true, 1);  // asked for twice, it must not fall back
  world.RunFor(3);
  EXPECT_EQ(boundaries->RightBoundary, 70);
}

}  // namespace
}  // namespace game
