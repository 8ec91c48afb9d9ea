/*
 * Fires enemy bullets and mortar shells at simple targets and steps them with Fly. The tests cover
 * whom a bullet passes, how far it goes and whom a burst reaches.
 */
#include "player/ISkill.h"
#include "tests/weapons/FightTest.h"
#include "weapons/projectiles/BulletEnemy.h"

namespace game {
namespace {

using EnemyBulletsTest = FightTest;

struct Soldier : Target, ISkill {
  bool IsInVisible() const override { return isInVisible; }
  bool isInVisible = false;
};

TEST_F(EnemyBulletsTest, TheyPassWhomTheyDoNotSeeAndGroundIfTold) {
  Soldier& unseen = Place<Soldier>({1, 0}, TagString::KORRIN, "Korrin");
  unseen.isInVisible = true;
  Place({2, 0}, TagString::GROUND, "Ground");
  const Soldier& seen = Place<Soldier>({3, 0}, TagString::KORRIN, "Korrin");
  const auto fire = [this] { return bullets.CreateBulletEnemy(0, {1, 0}, {}, 7, 5, 0); };

  // At 5 units/s one second covers all three targets. The second shot reuses the same bullet, so
  // the order to skip ground must have been cleared from it.
  fire()->SetSkipGround();
  Fly(1);
  EXPECT_EQ(unseen.hits, 0);
  EXPECT_EQ(seen.damage, 7);
  fire();
  Fly(1);
  EXPECT_EQ(seen.hits, 1) << "the ground stops the next one, though it is the same copy";
}

TEST_F(EnemyBulletsTest, TheyReachTenUnits) {
  const Ref<BulletEnemy> bullet = bullets.CreateBulletEnemy(0, {1, 0}, {-6, 0}, 7, 5, 0);
  // At 5 units/s, 1.9 s make 9.5 units and 2.1 s make 10.5. It starts at -6, so the limit is on
  // the way flown, not on the position.
  Fly(1.9f);
  EXPECT_TRUE(bullet->isActive());
  Fly(0.2f);
  EXPECT_FALSE(bullet->isActive());
}

struct Helper : BaseCharactor, IHealth {
  void AddHealthPoint(float hp, EWeapon) override { HP += hp; }
};

TEST_F(EnemyBulletsTest, MortarShellsComeDownAndBurstWide) {
  Place({0, -1}, TagString::GROUND, "Ground", {20, 1});
  Helper& near = Add<Helper>("Near");
  Helper& far = Add<Helper>("Far");
  near.object().SetPosition({-1.8f, -0.5f});
  far.object().SetPosition({0.5f, -0.5f});
  // The empty entry must be passed over without ending the search.
  game.ListKorrin = {near, nullptr, far};
  bullets.CreateBulletSungCoi(4, 30, 0.5f, {0, 1}, {-1, 0});
  Fly(3);
  // The sum allows one hit of 30 between the two helpers, no more.
  EXPECT_EQ(near.HP + far.HP, -30);
}

}  // namespace
}  // namespace game
