/*
 * Swings a blade for the length of one clip and compares what it did to a tank and two soldiers
 * who stand within 0.2 of the origin. Swing builds the blade, starts the clip and passes its entry
 * to Show, then lets the world run until the blade should have switched itself off.
 */
#include "engine/physics/Body.h"
#include "engine/skeleton/Skeleton.h"
#include "player/PlayerSpine.h"
#include "tests/weapons/FightTest.h"
#include "weapons/guns/Knife.h"
#include "weapons/guns/KnifeSword.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/MeleProfile.h"

namespace game {
namespace {

class BladesTest : public FightTest {
 protected:
  BladesTest() {
    // One damage entry for every blade, so that the expected sums follow from 100 and not from the
    // tables.
    for (const auto& profile : ProfileManager::melesProfile) profile->DamageByLevel = {100};
    Skeleton& skeleton = world.Create("Skeleton").Add<Skeleton>();
    skeleton.data = world.resources.Load<SkeletonData>("Soldier/Boy1");
    soldier.skeletonAnimation = skeleton;
    soldier._PlayerSpine = std::make_unique<PlayerSpine>(soldier, /*ignoreAnimationEvent=*/true);
  }

  // One swing at a tank, which no blade hurts, and two soldiers.
  template <class T>
  void Swing(int blade, const std::string& clip) {
    soldier._PlayerData->IDKnife = blade;
    SceneObject& object = world.Create("Blade");
    object.SetLayer(world.layers.Find("BulletKorrin"));
    object.Add<Body>().type = Body::Type::Kinematic;
    object.Add<CircleCollider>().isTrigger = true;
    // Off before T is added, so the blade does not touch anybody until it is shown.
    object.Switch(false);
    const Ref<TrackEntry> entry = soldier.skeletonAnimation->Play(1, clip, true);
    object.Add<T>().Show(soldier, *entry);
    world.RunFor(0.98f);
    EXPECT_EQ(object.isActive(), false) << "the swing is over with its clip";
  }

  // These are placed after the constructor of FightTest has run, which loads the layers that Place
  // looks up by name.
  Target& tank = Place({0, 0.2f}, TagString::TANK, "Tank");
  Target& first = Place({0.1f, 0}, TagString::ENEMY, "Enemy");
  Target& second = Place({0.2f, 0}, TagString::ENEMY, "Enemy");
};

TEST_F(BladesTest, TheHammerStrikesOnce) {
  Swing<Knife>(EWeaponProfile::HUMMER, "Melee_Hammer");
  EXPECT_EQ(tank.hits, 0);
  // The sum leaves open which of the two is struck, but allows only one full blow of 100 between
  // them.
  EXPECT_EQ(first.damage + second.damage, 100);
}

TEST_F(BladesTest, TheSwordKeepsCutting) {
  Swing<KnifeSword>(EWeaponProfile::DAO, "Melee_Sword");
  EXPECT_EQ(tank.hits, 0);
  EXPECT_GE(first.hits + second.hits, 2);
  // Each cut takes a tenth of the blade's 100, so three cuts, however shared, make 30.
  EXPECT_NEAR(first.damage + second.damage, 10 * (first.hits + second.hits), 0.01f);
}

}  // namespace
}  // namespace game
