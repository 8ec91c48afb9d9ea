/*
 * Throws grenades and drops bombs, then checks a pause in flight, the burst on the ground and the
 * fall into a pit. Thrown bodies are moved by the physics of the world, so those tests use
 * world.RunFor, while the pit test needs one step of the manager through Fly. Health starts at 0,
 * so harm shows as a negative HP.
 */
#include "enemies/IIce.h"
#include "engine/physics/Body.h"
#include "player/KorrinProfile.h"
#include "tests/weapons/FightTest.h"
#include "weapons/profiles/GrenadeProfile.h"

namespace game {
namespace {

struct Soldier : BaseEnemy {
  void AddHealthPoint(float hp, EWeapon) override { HP += hp; }
};
// Takes cold through IIce and counts it apart from HP. The using line keeps the other Hit
// overloads of BaseEnemy visible, which the override would hide.
struct Frozen : Soldier, IIce {
  using BaseEnemy::Hit;
  void Hit(float damaged, EWeapon) override { cold += damaged; }
  float cold = 0;
};

class GrenadesTest : public FightTest {
 protected:
  GrenadesTest() {
    for (const auto& profile : ProfileManager::grenadesProfile) {
      // The first row is the damage by level, so level 1, set next, makes it 50.
      profile->options = {{{20, 50}, {2}, {0}}};
      profile->LevelUpGrade.setValue(1);
    }
  }
  template <class T>
  T& PlaceEnemy(Vec2 position, bool isInCamera) {
    T& enemy = Place<T>(position, TagString::ENEMY, "Enemy");
    enemy.isInCamera = isInCamera;
    return enemy;
  }
};

TEST_F(GrenadesTest, APauseHoldsThemInTheAir) {
  bombs.ThrowGrendeBasic(soldier, {}, /*FlipX=*/true, true);
  Body& body = *bombs.object().Child(0)->Find<Body>();
  const Vec2 thrown = body.velocity;
  // The throw is a push of 400 lasting one physics step; with a step of 0.02 that would be -5.6
  // across and 6.4 up.
  EXPECT_NEAR(thrown.x, -0.7f * 400 * kPhysicsStep, 0.01f);
  EXPECT_NEAR(thrown.y, 0.8f * 400 * kPhysicsStep, 0.01f);
  bombs.SetPause();
  // Pausing twice must not store the halted speed over the real one, or resuming would give back
  // zero.
  bombs.SetPause();
  world.RunFor(0.5f);
  EXPECT_EQ(body.object().position(), Vec2{});
  bombs.SetResume();
  EXPECT_EQ(body.velocity, thrown);
  world.RunFor(0.5f);
  EXPECT_LT(body.object().position().x, -2);
}

TEST_F(GrenadesTest, TheyBurstOnTheGroundAndSpareWhoIsOutOfView) {
  Place({0, -1}, TagString::GROUND, "Ground", {20, 1});
  const Soldier& near = PlaceEnemy<Soldier>({1, 0.1f}, true);
  const Soldier& hidden = PlaceEnemy<Soldier>({-1, 0.1f}, false);
  const Soldier& far = PlaceEnemy<Soldier>({9, 0.1f}, true);
  // Out of view like hidden, but able to freeze: the cold reaches it all the same.
  const Frozen& cold = PlaceEnemy<Frozen>({-1.2f, 0.1f}, false);
  bombs.ThrowGrendeIce(soldier, {0, 0.2f}, false, true);
  const Ref<Body> grenade = bombs.object().FindInChildren<Body>();
  // Without its throw the grenade drops straight down and bursts between the targets.
  grenade->velocity = {};
  world.RunFor(1);
  EXPECT_FALSE(grenade->isActive());
  EXPECT_EQ(near.HP, -50);
  EXPECT_EQ(hidden.HP, 0);
  EXPECT_EQ(far.HP, 0);
  EXPECT_EQ(cold.cold, -50);
}

TEST_F(GrenadesTest, WhatFallsIntoAPitIsFreeAgainWithoutABlast) {
  const Vec2 pit{0, -9};
  const Soldier& swimmer = PlaceEnemy<Soldier>(pit, true);
  bombs.ThrowGrendeBasic(soldier, pit, false, true);
  bombs.CreateBomb(pit, /*type=*/1, false, 50, 1, 2);
  bombs.CreateBombV2(pit, 50);
  // All three must exist first, or finding none after the step would prove nothing. The swimmer is
  // in view at the same spot, so any blast would show in his HP.
  EXPECT_EQ(world.FindAll<Projectile>().size(), 3);
  Fly(kFrameTime);
  EXPECT_TRUE(world.FindAll<Projectile>().empty());
  EXPECT_EQ(swimmer.HP, 0);
}

}  // namespace
}  // namespace game
