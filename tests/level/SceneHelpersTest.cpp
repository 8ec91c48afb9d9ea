/*
 * Tries scene scripts one at a time in the bare level of LevelTest. A test puts a script on a zone
 * or an object of its own, moves the player or changes the game's state, lets the world run and
 * checks the boundaries, cameras or objects that the script acts on. Nothing happens between the
 * steps unless GoTo or RunFor lets time pass.
 */
#include <gtest/gtest.h>

#include "core/data/TagString.h"
#include "engine/camera/CameraZone.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "level/camera/CustomTriggerBoundary.h"
#include "level/camera/ForgroundMove.h"
#include "level/camera/SetupCamera.h"
#include "level/scripts/StopMoveWithoutGround.h"
#include "level/unused/ClearCollider.h"
#include "level/unused/NextCamera.h"
#include "tests/level/LevelTest.h"

namespace game {
namespace {

class SceneHelpersTest : public LevelTest {
 protected:
  SceneHelpersTest() {
    player.tag = TagString::KORRIN;
    // Without gravity he stays at the height where GoTo puts him, as there is no floor here.
    player.Add<Body>().gravityScale = 0;
    player.Add<BoxCollider>();
  }

  // It notices the soldier both as a trigger and as a zone of the camera.
  SceneObject& ZoneAt(float x) {
    SceneObject& zone = world.Create("Zone");
    zone.SetPosition({x, 0});
    zone.Add<BoxCollider>().isTrigger = true;
    zone.Add<CameraZone>();
    return zone;
  }
};

TEST_F(SceneHelpersTest, AZoneSetsTheViewUpOnlyOnce) {
  world.Build([&] {
    SceneObject& zone = ZoneAt(10);
    SetupCamera& setup = zone.Add<SetupCamera>();
    setup.zoomTrigger = zone.Find<CameraZone>();
    setup.isRight = setup.isOffsetCamera = true;
    setup.boundaryRight = 40;
  });
  GoTo(10);
  EXPECT_EQ(boundaries->RightBoundary, 40);
  EXPECT_EQ(camera->rig->followOffset, (Vec2{1, 1.5f}));
  // Stands for a later change by something else. Going out of the zone and in again must not bring
  // the 40 back.
  boundaries->RightBoundary = 70;
  GoTo(12);
  GoTo(10);
  EXPECT_EQ(boundaries->RightBoundary, 70);
}

TEST_F(SceneHelpersTest, ABoundaryEasesToItsPlaceFromTheZone) {
  CustomTriggerBoundary& zone = ZoneAt(50).Add<CustomTriggerBoundary>();
  zone.useRight = true;
  // Counted from the zone: 50 + 8 gives the 58 expected below. After 0.2 s the boundary, which
  // began at 100, must still be on its way.
  zone.right = 8;
  player.SetPosition({50, 0});
  world.RunFor(0.2f);
  EXPECT_GT(boundaries->RightBoundary, 60);
  world.RunFor(2);
  EXPECT_EQ(boundaries->RightBoundary, 58);
}

TEST_F(SceneHelpersTest, AnotherCameraSlidesToItsPlace) {
  NextCamera& zone = ZoneAt(10).Add<NextCamera>();
  zone.mCamera = world.Create("Second").Add<Camera>();
  GoTo(10);
  world.RunFor(0.2f);
  EXPECT_LT(Distance(zone.mCamera->object().position(), zone.place), 0.01f);
  EXPECT_FALSE(zone.isActive());
}

TEST_F(SceneHelpersTest, TheForegroundAppearsAtTheSecondZone) {
  SceneObject& web = world.Create("Web");
  web.Switch(false);
  world.Build([&] {
    ForgroundMove& script = world.Create("Reveal").Add<ForgroundMove>();
    script.foregroundObjects = {web};
    script.triggerCameraStart = ZoneAt(10).Find<CameraZone>();
    script.triggerCameraStop = ZoneAt(14).Find<CameraZone>();
  });
  GoTo(10);
  // The first zone alone shows nothing.
  EXPECT_FALSE(web.isActive());
  GoTo(14);
  EXPECT_TRUE(web.isActive());
}

TEST_F(SceneHelpersTest, ABarrierClosesWhenPlayBegins) {
  // LevelTest starts in RUNNING, so the state has to go back before the barrier first runs.
  state.EState = EGamePlay::BEGIN;
  StopMoveWithoutGround& barrier = ZoneAt(-5).Add<StopMoveWithoutGround>();
  barrier.box = barrier.object().Find<BoxCollider>();
  world.RunFor(1);
  EXPECT_FALSE(barrier.box->isSwitchedOn());
  state.EState = EGamePlay::RUNNING;
  world.RunFor(0.1f);
  EXPECT_TRUE(barrier.box->isSwitchedOn());
}

TEST_F(SceneHelpersTest, FloorsAtTheBottomBoundaryAreGone) {
  SceneObject& low = world.Create("Low");
  SceneObject& high = world.Create("High");
  boundaries->BottomBoundary = -4;
  low.SetPosition({0, -4});
  // A tenth of a unit above the boundary is enough to be kept, while a floor exactly on it goes.
  high.SetPosition({0, -3.9f});
  world.Create("Clear").Add<ClearCollider>().ArrCollider = {low, high};
  world.RunFor(0.1f);
  EXPECT_FALSE(low.isActive());
  EXPECT_TRUE(high.isActive());
}

}  // namespace
}  // namespace game
