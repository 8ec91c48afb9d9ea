#include "engine/physics/CharacterController.h"
#include "level/camera/CameraController.h"
#include "player/KorrinProfile.h"
#include "tests/player/SoldierTest.h"

namespace game {
namespace {

constexpr float kNear = 0.05f;  // units

using PlayerMovementTest = SoldierTest;

TEST_F(PlayerMovementTest, HisTableSaysHowFastAndHighHeGoes) {
  ProfileManager::korrins[0]->optionProfile = {{{1000}, {500}, {600}}};
  const PlayerData data(soldier(), 0, 0);
  EXPECT_FLOAT_EQ(data.runSpeedNormal, 5);
  EXPECT_FLOAT_EQ(data.runSpeedSlow, 2);
  EXPECT_FLOAT_EQ(data.jumpHeight, 3.12f);
}

TEST_F(PlayerMovementTest, RunsAndStopsAtOnce) {
  Hold({Key::D}, 0.25f);
  const float start = place().x;
  Hold({Key::D}, 1);
  EXPECT_NEAR(place().x - start, soldier()._PlayerData->runSpeedNormal, kNear);
  const float end = place().x;
  Hold({}, 0.5f);
  EXPECT_LT(place().x - end, 0.3f);
}

TEST_F(PlayerMovementTest, StandsAgainstAWall) {
  SceneObject& wall = world.Create("Wall");
  wall.SetLayer(world.layers.Find("Ground"));
  wall.SetPosition(place() + Vec2{2, 1});
  wall.Add<BoxCollider>().size = {1, 4};
  const auto runs = [] {
    return spine().IsPlaying(PlayerSpine::TRACK_BODY, soldier().GunCurrent->GetAnimRun(false));
  };
  Hold({Key::D}, kFrameTime);
  EXPECT_TRUE(runs());
  Hold({Key::D}, 1);
  EXPECT_FALSE(runs());
  Hold({Key::A}, kFrameTime);
  EXPECT_TRUE(runs());
  Hold({Key::D}, 1);
  wall.Destroy();
  Hold({Key::D}, 0.1f);
  EXPECT_TRUE(runs());
}

TEST_F(PlayerMovementTest, BacksAwaySlowlyFromWhatHeShootsAt) {
  PutEnemy({-4, 0.5f});
  Hold({Key::D, Key::H}, 0.25f);
  const float start = place().x;
  Hold({Key::D, Key::H}, 1);
  EXPECT_TRUE(spine().FlipX());
  EXPECT_NEAR(place().x - start, soldier()._PlayerData->runSpeedSlow, kNear);
}

TEST_F(PlayerMovementTest, WhoJumpsAsHeLandsLeavesHisParachute) {
  spine().SetParachute(place());
  ASSERT_TRUE(spine().hasParachute());
  Hold({Key::Space}, 0.1f);
  EXPECT_FALSE(spine().hasParachute());
}

TEST_F(PlayerMovementTest, AJumpKeepsItsDirection) {
  const Vec2 start = place();
  Hold({Key::D}, 0.25f);
  Hold({Key::D, Key::J}, 0.1f);
  float highest = 0;
  while (!soldier()._controller->isGrounded()) {
    Hold({}, kFrameTime);
    highest = std::max(highest, place().y - start.y);
  }
  EXPECT_NEAR(highest, soldier()._PlayerData->jumpHeight, 0.15f);
  EXPECT_GT(place().x - start.x, soldier()._PlayerData->runSpeedNormal * 0.9f);
}

TEST_F(PlayerMovementTest, SittingDownDropsHimThroughAPlatform) {
  SceneObject& platform = world.Create("Platform");
  platform.SetPosition(place() + Vec2{0, 2});
  platform.SetLayer(world.layers.Find("Obstacle"));
  BoxCollider& box = platform.Add<BoxCollider>();
  box.size = {3, 0.2f};
  box.isOneWay = true;
  const float floor = place().y;
  Hold({Key::J}, 0.1f);
  Hold({}, 1.5f);
  ASSERT_NEAR(place().y, floor + 2.1f, kNear);
  Hold({Key::S}, 1);
  EXPECT_NEAR(place().y, floor, kNear);
}

TEST_F(PlayerMovementTest, StaysInTheView) {
  const CameraController& camera = LevelCamera();
  Hold({Key::A}, 5);
  EXPECT_GE(place().x, camera.LeftCamera());
  soldier().object().SetPosition({camera.RightCamera() + 5, camera.TopCamera() + 5});
  Hold({}, kFrameTime);
  EXPECT_FLOAT_EQ(place().x, camera.RightCamera());
  EXPECT_LE(place().y, camera.TopCamera());
}

TEST_F(PlayerMovementTest, ADeadSoldierFallsToTheGround) {
  const float floor = place().y;
  Hold({Key::J}, 0.3f);
  soldier().AddHealthPoint(-5000, EWeapon::NONE);
  Hold({}, 0.9f);
  EXPECT_NEAR(place().y, floor, kNear);
}

}  // namespace
}  // namespace game
