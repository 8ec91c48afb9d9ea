/*
 * Fires projectiles and bombs at a soldier or an enemy in a running world, then checks who lost
 * health and whether spent objects return to their starting state. The tests share one pattern:
 * create through the bullet or bomb manager, advance the world so that flight and impact happen,
 * then read health or the active flag.
 */
#include "enemies/roster/projectiles/BombV2.h"
#include "enemies/roster/projectiles/Drone.h"
#include "enemies/roster/projectiles/RocketEnemy.h"
#include "engine/physics/Body.h"
#include "level/camera/CameraController.h"
#include "tests/player/SoldierTest.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

struct ReachTest : SoldierTest {
  void SetUp() override {
    SoldierTest::SetUp();
    world.RunFor(2);  // the view comes to rest
  }
  static BulletManager& bullets() { return *Game().bulletManager; }
  static const ViewPos& view() { return LevelCamera().viewPos; }
};

TEST_F(ReachTest, ABigBallHurtsWhomItOnlyGrazes) {
  constexpr int kRifle = 0, kBigBall = 6;
  // The shot flies level, 0.2 above the top of the soldier's box, so a hit depends on the
  // projectile's own size.
  const Vec2 from{place().x + 2, soldier().boxMain->bounds().max.y + 0.2f};
  bullets().CreateBulletEnemy(kRifle, {-1, 0}, from, 10, 8, 0);
  world.RunFor(1);
  EXPECT_EQ(soldier().HP, 1000);
  bullets().CreateBulletEnemy(kBigBall, {-1, 0}, from, 10, 8, 0);
  world.RunFor(1);
  EXPECT_LT(soldier().HP, 1000);
}

TEST_F(ReachTest, AnEnemyAtTheEdgeOfTheViewCanBeShot) {
  // Subtracting place().x turns a world coordinate into an offset: with maxX 10 and place().x 2,
  // the offset 8.3 means x = 10.3.
  const Enemy& enemy = PutEnemy({view().maxX + 0.3f - place().x, 0.7f});
  Hold({Key::H}, 2);
  EXPECT_LT(enemy.HP, 1000);
}

TEST_F(ReachTest, ABoxBelowAnEnemyIsHimAndABlastCountsHimOnce) {
  Enemy& enemy = PutEnemy({3, 0.7f});
  // With his own box gone, only the two child boxes can register a hit.
  enemy.object().Find<BoxCollider>()->Destroy();
  for (int i = 0; i < 2; ++i) {
    SceneObject& part = world.Create("Part", enemy.object());
    part.SetLayer(enemy.object().layer());
    part.Add<BoxCollider>();
  }
  int hits = 0;
  enemy.AddHealthPointAction = [&](float, EWeapon) { ++hits; };
  bullets().CreateSniper(soldier(), enemy.GetPosition() - Vec2{2, 0}, {1, 0}, true);
  world.RunFor(1);
  EXPECT_EQ(hits, 1);
  Game().bombManager->ThrowGrendeBasic(soldier(), enemy.GetPosition(), false, true);
  world.RunFor(1);
  // The count is cumulative: one from the sniper shot plus one from the blast, though two boxes
  // are in reach.
  EXPECT_EQ(hits, 2);
}

TEST_F(ReachTest, AFlashFromOutsideTheViewArrives) {
  bullets().CreateBulletFlash(10, 10, {view().maxX + 1, place().y + 0.7f}, {-1, 0});
  world.RunFor(1.5f);
  EXPECT_LT(soldier().HP, 1000);
}

TEST_F(ReachTest, AReleasedDroneBurstsOnTheGround) {
  Drone& drone = bullets().CreateDrone(10, 4, place() + Vec2{4, 2}, {});
  drone.FreeDrove();
  world.RunFor(2);
  EXPECT_FALSE(drone.object().isActive());
  EXPECT_GT(drone.object().position().y, place().y);
}

TEST_F(ReachTest, RocketsOfBothKindsHurtAndComeBackAsNew) {
  for (int shot = 0; shot < 8; ++shot) {
    const float health = soldier().HP;
    RocketEnemy& rocket = bullets().CreateRocketEnemy(place() + Vec2{0, 3});
    EXPECT_EQ(rocket.object().localScale(), (Vec2{1, 1}));
    EXPECT_EQ(rocket.rigidbody2D()->velocity, Vec2{});
    // Leaves the rocket altered, so the scale check in a later pass fails if a reused rocket keeps
    // its old size.
    rocket.object().SetLocalScale({2, 2});
    // shot % 2 alternates the flag, giving four rockets of each kind.
    rocket.SetFire(shot % 2, place(), 10, 180);
    world.RunFor(1);
    EXPECT_LT(soldier().HP, health) << shot;
  }
}

TEST_F(ReachTest, ATimedBombComesBackUpright) {
  Game().bombManager->CreateBombV2(place() + Vec2{4, 1}, 10);
  SceneObject& bomb = world.FindFirst<BombV2>()->object();
  bomb.SetRotation(70);
  world.RunFor(9);
  ASSERT_FALSE(bomb.isActive());
  Game().bombManager->CreateBombV2(place() + Vec2{4, 1}, 10);
  // The reference still names the first bomb, so this proves it was reused; otherwise the rotation
  // check would mean nothing.
  ASSERT_TRUE(bomb.isActive());
  EXPECT_EQ(bomb.rotation(), 0);
}

}  // namespace
}  // namespace game
