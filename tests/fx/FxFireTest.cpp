/*
 * Checks the burning ground and the toxic cloud that grenades leave: where they lie, whom they
 * hurt, and in which order they hurt and ignite. The fixture adds a slope to FxScene, on which
 * height equals x, and Victims stand half a unit above it. A Victim notes what the effects do to
 * him, so the tests create an effect, let time pass with Play and read his numbers.
 */
#include "core/data/TagString.h"
#include "enemies/BaseEnemy.h"
#include "enemies/IToxic.h"
#include "engine/physics/Body.h"
#include "fx/FxFire2.h"
#include "tests/fx/FxScene.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/GrenadeProfile.h"

namespace game {
namespace {

struct Victim : BaseEnemy, IToxic {
  float lost = 0;
  float speed = 1;
  bool burntFirst = false;  // before it was hurt
  // A flame hangs on its target as a child, and a Victim has no children of his own.
  bool isBurning() const { return object().childCount() > 0; }
  void AddHealthPoint(float hp, EWeapon) override {
    // Looked up at the first hit alone, while lost is still 0. This tells whether the flame came
    // before the damage.
    if (lost == 0) burntFirst = isBurning();
    // Damage arrives as a negative number, so subtracting it adds to the loss.
    lost -= hp;
  }
  void HitToxic(float fraction) override { speed -= fraction; }
  // The speed returns to 1 only if the same fraction is given back as was taken.
  void ReleaseToxic(float fraction) override { speed += fraction; }
};

class FxFireTest : public FxScene {
 protected:
  FxFireTest() {
    // Fixed options keep the expected numbers independent of the shipped balance: a damage of 100
    // makes each burn cost 10.
    for (const int kind : {EWeaponProfile::GRENADE_MOLOYOV, EWeaponProfile::GRENADE_CHEMICAL})
      ProfileManager::grenadesProfile[kind]->options = {{{100}, {1}, {2}}};
    SceneObject& ground = world.Create("Ground");
    ground.SetLayer(world.layers.Find("Ground"));
    ground.Add<EdgeCollider>().path = {{0, 0}, {20, 20}};
    Play(0.1f);
  }

  // Gives him the layer, tag, collider and place in the game's list that mark an enemy. A
  // kinematic body does not fall, so he stays where a test puts him.
  Victim& AddVictim(Vec2 position) {
    SceneObject& object = world.Create("Victim");
    object.SetPosition(position);
    object.SetLayer(world.layers.Find("Enemy"));
    object.tag = TagString::ENEMY;
    object.Add<Body>().type = Body::Type::Kinematic;
    Victim& victim = object.Add<Victim>();
    victim.bodyCollider2D = object.Add<BoxCollider>();
    game.ListEnemy.push_back(victim);
    return victim;
  }
};

TEST_F(FxFireTest, LiesOnTheSlopeAndBurnsWhoeverStandsInIt) {
  const Victim& inside = AddVictim({10, 10.5f});
  const Victim& outside = AddVictim({16, 16.5f});
  fx.CreateFire({10, 11});
  const Ref<SceneObject> fire = Shown().back();
  // Created one unit above the slope, the fire drops onto it and takes its angle: rising 20 over
  // 20 is 45 degrees.
  EXPECT_NEAR(fire->position().y, 10, 0.01f);
  EXPECT_NEAR(fire->rotation(), 45, 0.1f);
  Play(2.1f);
  EXPECT_FALSE(fire->isActive());
  EXPECT_NEAR(inside.lost, 40, 0.1f);  // a tenth of the grenade's damage, four times
  EXPECT_EQ(outside.lost, 0);
}

TEST_F(FxFireTest, FireAndToxicCloudRideOnTheLiftThatTheyLieOn) {
  SceneObject& lift = world.Create("Lift");
  lift.SetLayer(world.layers.Find("Ground"));
  lift.SetPosition({-5, 0});
  lift.Add<BoxCollider>().size = {4, 1};
  Play(0.1f);
  fx.CreateFire({-5, 1});
  fx.CreateFire2({-5, 1});
  Play(0.1f);
  lift.SetPosition({-4, 3});
  Play(0.1f);
  ASSERT_EQ(Shown().size(), 2u);
  for (const Ref<SceneObject>& fire : Shown()) {
    EXPECT_NEAR(fire->position().x, -4, 0.01f);
    // The lift's top is half a unit above its middle, so after the move it is at 3 + 0.5.
    EXPECT_NEAR(fire->position().y, 3.5f, 0.01f);
  }
}

TEST_F(FxFireTest, FireIgnitesBeforeItHurtsAndTheCloudAfterwards) {
  const Victim& inFire = AddVictim({4, 4.5f});
  const Victim& inCloud = AddVictim({14, 14.5f});
  fx.CreateFire({4, 4});
  fx.CreateFire2({14, 14});
  Play(0.6f);
  EXPECT_TRUE(inFire.burntFirst);
  EXPECT_FALSE(inCloud.burntFirst);
  // Shows that the cloud did reach him, and that its flame followed the first hit.
  EXPECT_TRUE(inCloud.isBurning());
}

TEST_F(FxFireTest, TheToxicCloudSlowsDownOnlyWhileItLasts) {
  const Victim& victim = AddVictim({10, 10.5f});
  fx.CreateFire2({10, 10});
  Play(0.5f);
  // The cloud takes 0.3 once, however long he stays; leaving gives it back and coming in takes it
  // again.
  EXPECT_FLOAT_EQ(victim.speed, 0.7f);
  victim.object().SetPosition({20, 20});
  Play(0.1f);
  EXPECT_FLOAT_EQ(victim.speed, 1);
  victim.object().SetPosition({10, 10.5f});
  Play(0.1f);
  EXPECT_FLOAT_EQ(victim.speed, 0.7f);
  Play(2);
  // He still stands there when the cloud ends, and the end has to release him too.
  EXPECT_FLOAT_EQ(victim.speed, 1);
}

}  // namespace
}  // namespace game
