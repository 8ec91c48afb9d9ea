/*
 * Steers a soldier over a small landscape and checks where the controller lets it go. Walk plays
 * the part of a game: it works out a velocity, asks the controller to move, and takes back the
 * velocity that is left after whatever was hit. Land brings the soldier to rest and clears the
 * records of height and time in the air, so tests that read those call it first. Tests about
 * contacts also run world frames, because these are told there and not by Walk alone.
 */
#include "engine/physics/CharacterController.h"

#include <gtest/gtest.h>

#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"

namespace engine {
namespace {

constexpr float kNear = 0.03f;  // units
constexpr float kGravity = -25;
constexpr float kRun = 4;  // units per second

class CharacterControllerTest : public testing::Test {
 protected:
  void SetUp() override {
    EdgeCollider& ground = world.Create("Ground").Add<EdgeCollider>();
    //             wall on the left   floor   slope up   hill     slope down  floor
    ground.path = {{-5, 5}, {-5, 0}, {5, 0}, {9, 3}, {11, 3}, {15, 0}, {30, 0}};
    soldier.SetPosition({0, 1});
    BoxCollider& box = soldier.Add<BoxCollider>();
    // Half the height as offset puts the feet at the object's position, so standing on the floor
    // means y = 0.
    box.offset = {0, 0.8f};
    box.size = {0.6f, 1.6f};
  }

  BoxCollider& MakePlatform(Vec2 position) {
    SceneObject& object = world.Create("Platform");
    object.SetPosition(position);
    BoxCollider& platform = object.Add<BoxCollider>();
    platform.size = {3, 0.3f};
    return platform;
  }

  // As a game would steer it.
  void Walk(float direction, float seconds) {
    // The margin of half a frame keeps rounding from adding or losing a step.
    for (float left = seconds; left > kFrameTime / 2; left -= kFrameTime) {
      // Without this, gravity would pile up while standing, and the first step off an edge would
      // be a plunge. One frame of gravity is still added below, which presses the soldier to the
      // ground.
      if (controller.isGrounded()) velocity.y = 0;
      velocity = {direction * kRun, velocity.y + kGravity * kFrameTime};
      controller.Move(velocity * kFrameTime);
      velocity = controller.velocity();
      highest = std::max(highest, position().y);
      framesInAir += !controller.isGrounded();
    }
  }
  // Makes only the first upward move; Walk(0, ...) afterwards carries the flight on from the
  // velocity left here.
  void Jump(float speed) {
    controller.Move({0, speed * kFrameTime});
    velocity = controller.velocity();
  }
  void Land() {
    Walk(0, 1);
    ASSERT_TRUE(controller.isGrounded());
    framesInAir = 0;
    highest = position().y;
  }
  Vec2 position() const { return soldier.position(); }

  World world;
  SceneObject& soldier = world.Create("Soldier");
  CharacterController& controller = soldier.Add<CharacterController>();
  Vec2 velocity;
  float highest = 0;
  int framesInAir = 0;
};

TEST_F(CharacterControllerTest, LandsOnceAndStands) {
  int landings = 0;
  for (int i = 0; i < 60; ++i) {
    Walk(0, kFrameTime);
    landings += controller.becameGrounded();
  }
  EXPECT_EQ(landings, 1);
  EXPECT_NEAR(position().y, 0, kNear);
  EXPECT_EQ(controller.velocity(), Vec2{});
}

TEST_F(CharacterControllerTest, KeepsToTheGroundOverAHillAndStopsAtTheWall) {
  Land();
  Walk(1, 5);
  EXPECT_EQ(controller.velocity().x, kRun);
  // Five seconds at 4 units make 20 along x, hill included: slopes do not slow the horizontal
  // speed.
  EXPECT_NEAR(position().x, 20, 0.1f);
  EXPECT_NEAR(position().y, 0, kNear);
  EXPECT_NEAR(highest, 3, kNear);
  EXPECT_EQ(framesInAir, 0);

  Walk(-1, 8);
  // The wall stands at -5, and the box reaches 0.3 to each side.
  EXPECT_NEAR(position().x, -5 + 0.3f, kNear);
  EXPECT_EQ(controller.velocity().x, 0);
}

TEST_F(CharacterControllerTest, ASlopeTooSteepIsAWall) {
  Land();
  // The hill climbs 3 over 4 units, about 37 degrees, so it is now too steep and stops the box
  // with its edge at x = 5.
  controller.steepestSlope = 30;
  Walk(1, 3);
  EXPECT_NEAR(position().x, 5 - 0.3f, 0.1f);
  EXPECT_LT(position().y, 0.1f);
}

TEST_F(CharacterControllerTest, JumpsThroughAOneWayPlatformAndDropsThroughItAgain) {
  MakePlatform({0, 2}).isOneWay = true;
  Land();
  Jump(12);
  Walk(0, 2);
  // The platform's top is at 2 + 0.15; a jump at 12 against gravity 25 rises about 2.9 and so
  // clears it.
  EXPECT_NEAR(position().y, 2.15f, kNear);
  Walk(0.3f, 0.2f);
  EXPECT_TRUE(controller.isGrounded());

  controller.IgnoreOneWayPlatforms();
  Walk(0, 1);
  EXPECT_NEAR(position().y, 0, kNear);
}

TEST_F(CharacterControllerTest, ASolidPlatformStopsTheHead) {
  MakePlatform({0, 2.5f});
  Land();
  Jump(12);
  Walk(0, 0.1f);
  // The head is 1.6 above the feet, and the platform's underside is at 2.35.
  EXPECT_LT(highest + 1.6f, 2.5f - 0.15f);
  EXPECT_LE(controller.velocity().y, 0);
}

TEST_F(CharacterControllerTest, RidesALiftWhichNoticesIt) {
  struct Passengers : Component {
    int count = 0;
    // Counts up and down, so a count of 1 after a ride means that no contact was told twice or
    // dropped.
    void Collided(const Collision&) override { ++count; }
    void CollisionEnded(Collider&) override { --count; }
  };
  soldier.Add<Body>().isRotationFrozen = true;
  BoxCollider& lift = MakePlatform({0, 0.2f});
  Passengers& passengers = lift.object().Add<Passengers>();
  Land();
  for (float speed : {2, -2}) {
    for (int i = 0; i < 60; ++i) {
      // The lift moves first and the soldier after it, so the controller has to follow a floor
      // that has already gone up or down.
      lift.object().SetPosition(lift.object().position() + Vec2{0, speed * kFrameTime});
      Walk(0, kFrameTime);
      world.Frame();
      ASSERT_NEAR(position().y, lift.bounds().max.y, kNear);
    }
    EXPECT_EQ(passengers.count, 1);
  }
  EXPECT_EQ(framesInAir, 0);
}

TEST_F(CharacterControllerTest, TellsWhatItTouches) {
  struct Listener : Component {
    std::string log;
    void Enter(Collider& other) { log += "+" + other.object().name; }
    void Leave(Collider& other) { log += "-" + other.object().name; }
  };
  soldier.Add<Body>();
  soldier.Find<BoxCollider>()->isTrigger = true;  // so that the ground is told as well
  SceneObject& coin = world.Create("Coin");
  coin.SetPosition({2, 0.5f});
  coin.Add<CircleCollider>().isTrigger = true;
  Listener& listener = soldier.Add<Listener>();
  controller.enteredTrigger.Add(&listener, &Listener::Enter);
  controller.leftTrigger.Add(&listener, &Listener::Leave);
  Vec2 floor;
  controller.touchedSolid.Add(&listener, [&](const RayHit& hit) { floor = hit.normal; });
  for (int i = 0; i < 60; ++i) {
    Walk(1, kFrameTime);
    world.Frame();
  }
  // The walk covers 4 units, past the coin at 2, and never leaves the ground, so there is no
  // "-Ground".
  EXPECT_EQ(listener.log, "+Ground+Coin-Coin");
  EXPECT_NEAR(floor.y, 1, 1e-3f);
}

TEST_F(CharacterControllerTest, WhatFallsOnItAsItJumpsDoesNotPressItThroughTheFloor) {
  Land();
  // The underside is at 0.9, well below the head at 1.6, so the platform already overlaps the
  // soldier when it jumps.
  MakePlatform({0, 1.05f});
  Jump(10);
  Walk(0, 1);
  EXPECT_NEAR(position().y, 0, kNear);
}

TEST_F(CharacterControllerTest, AStoneThatComesToLieOnItDoesNotPressItThroughTheFloor) {
  constexpr float kFall = 0.26f;  // units per frame
  soldier.Add<Body>().isRotationFrozen = true;
  BoxCollider& box = *soldier.Find<BoxCollider>();
  box.offset = {0, 0.5f};
  box.size = {0.6f, 1};
  BoxCollider& stone = MakePlatform({0, 9});
  stone.size = {1.1f, 1.2f};
  // The stone comes to lie after ten frames, as 3 - 0.26 * 10 is below 0.5. Twelve starting frames
  // therefore try a jump at every stage of the fall and just after it.
  for (int jumpsAt = 0; jumpsAt < 12; ++jumpsAt) {
    SCOPED_TRACE(jumpsAt);
    Land();
    for (int frame = 0; frame < 30; ++frame) {
      stone.object().SetPosition({0, std::max(3 - kFall * frame, 0.5f)});
      if (frame == jumpsAt) {
        Jump(10);
      } else {
        Walk(0, kFrameTime);
      }
      world.Frame();
    }
    // Takes the stone away, so that a soldier left under the floor would show.
    stone.object().SetPosition({0, 9});
    Walk(0, 1);
    ASSERT_NEAR(position().y, 0, kNear);
  }
}

}  // namespace
}  // namespace engine
