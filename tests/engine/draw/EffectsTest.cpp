/*
 * Runs particle systems and trails for set times and checks when they end, how far they reach and
 * which colliders they touch. No picture is drawn: the tests look at bounds, states and counted
 * calls. The numbers follow from speed, pull and lifetime, with small tolerances because the world
 * moves in frames.
 */
#include <gtest/gtest.h>

#include "engine/World.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/TrailRenderer.h"
#include "engine/physics/Collider.h"

namespace engine {
namespace {

TEST(ParticleSystemTest, AnEffectHasStoppedOnceNothingOfItIsLeft) {
  World world;
  SceneObject& object = world.Create("Explosion");
  ParticleSystem& flash = object.Add<ParticleSystem>();
  ParticleSystem& smoke = world.Create("Smoke", &object).Add<ParticleSystem>();
  for (ParticleSystem* part : {&flash, &smoke}) {
    part->Stop();
    part->duration = 0.1f;
    part->bursts = {{.count = 5}};
    part->lifetime = {0.2f, 0.2f};
  }
  // The smoke starts 0.05 s late and lives 0.5 s, so the effect ends at 0.55 s, while the flash's
  // own particles are gone after 0.2 s.
  smoke.bursts[0].time = 0.05f;
  smoke.lifetime = {0.5f, 0.5f};
  world.RunFor(1);
  ASSERT_TRUE(flash.HasStopped());

  // Playing the parent plays its child too, and the parent has stopped only when both are done.
  flash.Play();
  world.RunFor(0.4f);
  EXPECT_TRUE(smoke.object().isActive());
  EXPECT_FALSE(flash.HasStopped());  // its smoke is still in the air
  flash.Pause(true);
  // Paused particles do not age. The 0.4 s before and the 0.3 s after the pause make 0.7 s, which
  // is past the end at 0.55.
  world.RunFor(5);
  EXPECT_FALSE(flash.HasStopped());
  flash.Pause(false);
  world.RunFor(0.3f);
  EXPECT_TRUE(flash.HasStopped());
}

TEST(ParticleSystemTest, ParticlesSpreadFromTheObjectAndFall) {
  World world;
  SceneObject& object = world.Create("Fountain");
  object.SetPosition({10, 5});
  // Turns the stream upwards, so all particles stay at x = 10.
  object.SetRotation(90);
  ParticleSystem& fountain = object.Add<ParticleSystem>();
  fountain.rate = 60;
  fountain.loops = true;
  fountain.speed = {2, 2};
  fountain.pull = {0, -4};
  fountain.lifetime = {1, 1};
  world.RunFor(0.55f);
  // The height after t seconds is 2t - 2t², at most 0.5 at half a second, hence 5.5. After its
  // whole second a particle is back at 5.
  EXPECT_NEAR(fountain.Bounds().max.y, 5.5f, 0.05f);
  EXPECT_NEAR(fountain.Bounds().min.x, 10, 0.01f);
  world.RunFor(2);
  EXPECT_NEAR(fountain.Bounds().min.y, 5, 0.1f);
  fountain.emits = false;
  world.RunFor(1.1f);
  // With no particle left the bounds shrink to the object's place. A looping system still counts
  // as playing.
  EXPECT_EQ(fountain.Bounds().max.y, 5);
  EXPECT_TRUE(fountain.isPlaying());
}

struct Sniffer : Component {
  int framesInSmoke = 0;
  void ParticlesTouched(ParticleSystem&) override { ++framesInSmoke; }
};

TEST(ParticleSystemTest, OnlySolidCollidersOnItsLayersHearOfParticles) {
  World world;
  ParticleSystem& smoke = world.Create("Smoke").Add<ParticleSystem>();
  smoke.rate = 60;
  smoke.loops = true;
  smoke.speed = {3, 3};
  // The wall is on another layer and the zone is a trigger, so neither may be told.
  smoke.touches = LayerMask::Of(9);
  const auto stand = [&](float x, int layer, bool isTrigger) -> Sniffer& {
    SceneObject& object = world.Create("Soldier");
    object.SetPosition({x, 0});
    object.SetLayer(layer);
    object.Add<BoxCollider>().isTrigger = isTrigger;
    return object.Add<Sniffer>();
  };
  const Sniffer& soldier = stand(2, 9, false);
  const Sniffer& wall = stand(2, 10, false);
  const Sniffer& zone = stand(2, 9, true);
  world.RunFor(0.4f);
  // At speed 3 the first particles have come 1.2 units and have not reached the soldier at 2.
  EXPECT_EQ(soldier.framesInSmoke, 0);
  world.RunFor(1);
  EXPECT_GT(soldier.framesInSmoke, 30);
  // A second has 60 frames, and a collider hears once in a frame however many particles touch it.
  EXPECT_LE(soldier.framesInSmoke, 60);
  EXPECT_EQ(wall.framesInSmoke + zone.framesInSmoke, 0);
}

TEST(TrailRendererTest, AClearedTrailDoesNotStreakToTheNewPlace) {
  World world;
  SceneObject& rocket = world.Create("Rocket");
  TrailRenderer& trail = rocket.Add<TrailRenderer>();
  trail.time = 0.5f;
  // A trail without points overlaps nothing, not even a huge area around it.
  EXPECT_FALSE(trail.Bounds().Overlaps({{-100, -100}, {100, 100}}));
  for (int frame = 0; frame < 60; ++frame) {
    rocket.SetPosition({static_cast<float>(frame) * 0.1f, 0});
    world.Frame();
  }
  // Half a second is 30 frames of 0.1 units each, so 3 units remain of the way.
  EXPECT_NEAR(trail.Bounds().Size().x, 3, 0.3f);
  rocket.SetPosition({100, 0});
  // Cleared after the jump; otherwise the trail would reach from 5.9 to 100.
  trail.Clear();
  world.Frame();
  EXPECT_LT(trail.Bounds().Size().x, 0.3f);
}

}  // namespace
}  // namespace engine
