/*
 * Covers guns that lie in a level: how long they stay, in which mode one appears, and what taking
 * one up does to the ammunition. The fixture puts an item near the soldier's place, lets the world
 * run, and the tests then read the world's objects or the soldier's current gun.
 */
#include "level/pickups/ItemGun.h"

#include "engine/ui/Image.h"
#include "gameplay/GameMode.h"
#include "gameplay/result/InforGamePlay.h"
#include "level/pickups/GiftsManager.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"
#include "tests/player/SoldierTest.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/projectiles/RocketPlayer.h"

namespace game {
namespace {

struct ItemGunTest : SoldierTest {
  ItemGun& Put(Vec2 from, int id) {
    SceneObject& object = *CreateFromTemplate("GameObject/Items/ItemGun");
    object.SetPosition(place() + from);
    object.Switch(true);
    object.Find<ItemGun>()->Show(id);
    return *object.Find<ItemGun>();
  }
  void PickUpLauncher() {
    Put({0, 0.5f}, EWeaponProfile::ROCKET);
    world.RunFor(1.5f);
    ASSERT_FALSE(soldier().isGunDefault);
  }
  static int Ammunition() {
    return soldier().GunCurrent->WeaponCurrent().cacheGunProfile->TotalBullet;
  }
  // The half second without a key ends the press, so that the next tap of the same key counts as a
  // new one.
  void Tap(Key key) {
    Hold({key}, 0.05f);
    Hold({}, 0.5f);
  }
};

TEST_F(ItemGunTest, AGunOfTheSceneStaysAndADroppedOneGoes) {
  GiftsManager& gifts = *Game().giftManager;
  const ItemGun& placed = Put({4, 1}, EWeaponProfile::ROCKET);
  gifts.IsInit = false;
  gifts.Init();
  // With one id to choose from the drop is a launcher too, and the loop calls again until a second
  // item really lies there.
  gifts.listIDGunSpecial = {EWeaponProfile::ROCKET};
  while (world.FindAll<ItemGun>().size() < 2) gifts.CreateItemWeapon(place().x + 3, 0);
  world.RunFor(11);
  EXPECT_THAT(world.FindAll<ItemGun>(), testing::ElementsAre(&placed));
}

// It was never upgraded.
TEST_F(ItemGunTest, AGunOfTheSceneLiesThereOnNormalOnly) {
  for (const GameMode::Mode mode : {GameMode::NORMAL, GameMode::HARD, GameMode::SUPER_HARD}) {
    GameMode::Instance().MODE = mode;
    EXPECT_EQ(CreateFromTemplate("Props/Gun")->isActive(), mode == GameMode::NORMAL);
  }
}

TEST_F(ItemGunTest, TakingUpASpecialGunFillsIt) {
  PickUpLauncher();
  const int full = Ammunition();
  // A shot has to be spent first, or a refill could not be told from no change.
  Tap(Key::H);
  ASSERT_LT(Ammunition(), full);
  PickUpLauncher();
  EXPECT_EQ(Ammunition(), full);
  Tap(Key::H);
  // The first E goes to the default gun and the second comes back, which must show the full count
  // again.
  Tap(Key::E);
  ASSERT_TRUE(soldier().isGunDefault);
  Tap(Key::E);
  EXPECT_EQ(Ammunition(), full);
}

TEST_F(ItemGunTest, TheLauncherFiresAtNothingToo) {
  PickUpLauncher();
  Hold({Key::J}, 0.1f);  // in the air he fires level, and never at the floor
  bool hasFlown = false;
  // The rocket is looked for after every frame, since it may be gone before the twentieth.
  for (int frame = 0; frame < 20; ++frame) {
    Hold({Key::H}, kFrameTime);
    hasFlown |= bool(world.FindFirst<RocketPlayer>());
  }
  EXPECT_TRUE(hasFlown);
}

}  // namespace
}  // namespace game
