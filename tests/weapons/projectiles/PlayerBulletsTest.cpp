/*
 * Fires the soldier's bullets and rockets at rows or single targets, steps them with Fly and reads
 * the damage taken. It covers how deep each kind goes, shots that only copy a remote player's, the
 * spread of pellets, the reuse of spent bullets and how rockets choose whom to follow.
 */
#include <gmock/gmock.h>

#include "tests/weapons/FightTest.h"
#include "weapons/projectiles/RocketPlayer.h"

namespace game {
namespace {

using PlayerBulletsTest = FightTest;
using testing::ElementsAre;

TEST_F(PlayerBulletsTest, EachKindGoesAsDeepAndHurtsAsMuchAsItShould) {
  using Create = void (BulletManager::*)(PlayerMain&, Vec2, Vec2, bool);
  struct Case {
    // The kinds share one signature, so a single loop can fire them all through a pointer to the
    // method.
    Create create;
    EWeapon weapon;
    std::vector<float> soldiers, tanks;  // the damage that four in a row take
  };
  // The gun deals 100, of which a machine bullet carries half. A sniper's bullet goes through two
  // soldiers and stops in the third, but the first tank stops it.
  const Case cases[] = {
      {&BulletManager::CreateM4A1, EWeapon::M4A1, {100, 0, 0, 0}, {100, 0, 0, 0}},
      {&BulletManager::CreateMachine, EWeapon::MACHINE, {50, 0, 0, 0}, {50, 0, 0, 0}},
      {&BulletManager::CreateICE, EWeapon::ICE, {100, 0, 0, 0}, {100, 0, 0, 0}},
      {&BulletManager::CreateSniper, EWeapon::SNIPER, {100, 100, 100, 0}, {100, 0, 0, 0}},
  };
  for (const Case& shot : cases) {
    for (const bool isTank : {false, true}) {
      std::vector<Target*> row;
      for (const float x : {0.4f, 1.2f, 2.0f, 2.8f})
        row.push_back(&(isTank ? Place({x, 0}, TagString::TANK, "Tank", {0.1f, 1})
                               : Place({x, 0}, TagString::ENEMY, "Enemy", {0.1f, 1})));
      std::invoke(shot.create, bullets, soldier, Vec2{}, Vec2{1, 0}, true);
      Fly(1);
      const std::vector<float>& expected = isTank ? shot.tanks : shot.soldiers;
      for (size_t i = 0; i < row.size(); ++i) {
        EXPECT_EQ(row[i]->damage, expected[i]) << static_cast<int>(shot.weapon) << " at " << i;
        // Cleared away so that the next row stands alone in the line of fire.
        row[i]->object().Destroy();
      }
      EXPECT_EQ(row[0]->by, shot.weapon);
    }
  }
}

TEST_F(PlayerBulletsTest, TheCopyOfARemoteShotHurtsNobody) {
  const Target& enemy = Place({1, 0}, TagString::ENEMY, "Enemy");
  bullets.CreateM4A1(soldier, {}, {1, 0}, true);
  Fly(1);
  bullets.CreateM4A1(soldier, {}, {1, 0}, false);
  Fly(1);
  // Both shots hit, but the copy does so with no damage: two hits, still 100 in all.
  EXPECT_EQ(enemy.hits, 2);
  EXPECT_EQ(enemy.damage, 100);
}

TEST_F(PlayerBulletsTest, PelletsSpreadAndPassPlatforms) {
  // A pellet turned by 10 degrees is 3 * tan(10°) = 0.53 high at x 3, right where this small
  // target is. The obstacle at x 1 stands across its way and must not stop it.
  const Target& above = Place({3, 0.53f}, TagString::ENEMY, "Enemy", {0.1f, 0.1f});
  Place({1, 0}, TagString::OBSTACLE, "Obstacle", {1, 3});
  bullets.CreateSpread(soldier, {}, {2, 0}, 10, true);
  Fly(1);
  EXPECT_EQ(above.damage, 100);
}

TEST_F(PlayerBulletsTest, SpentBulletsServeAgainAndStartClean) {
  const auto fireTwo = [this] {
    bullets.CreateICE(soldier, {}, {1, 0}, true);
    bullets.CreateICE(soldier, {}, {0, 1}, true);
  };
  fireTwo();
  EXPECT_EQ(bullets.object().childCount(), 2);
  Fly(0.5f);
  // Half a second has let the bullet grow to full size. When it serves again it must start small,
  // which the check after the second round confirms.
  EXPECT_EQ(bullets.object().Child(0)->localScale(), (Vec2{1, 1}));
  bullets.DestroyAll();
  fireTwo();
  // Still two: the second round took the spent copies instead of making new ones.
  EXPECT_EQ(bullets.object().childCount(), 2);
  EXPECT_LT(bullets.object().Child(0)->localScale().x, 1);
  // Its life ends between 0.9 and 1.1 s. Had the 0.5 s of its first flight still counted, it would
  // be gone by now.
  Fly(0.9f);
  EXPECT_TRUE(bullets.object().Child(0)->isActive()) << "its second life is as long as the first";
  Fly(0.2f);
  EXPECT_FALSE(bullets.object().Child(0)->isActive());
}

struct SomeEnemy : BaseEnemy {
  void AddHealthPoint(float hp, EWeapon) override { HP += hp; }
};

TEST_F(PlayerBulletsTest, RocketsLeaveTheDeadForTheNearest) {
  SomeEnemy& dead = Place<SomeEnemy>({6, 3}, TagString::ENEMY, "Enemy");
  SomeEnemy& living = Place<SomeEnemy>({4, -2}, TagString::ENEMY, "Enemy");
  SomeEnemy& hidden = Place<SomeEnemy>({4.5f, -2}, TagString::ENEMY, "Enemy");
  // The hidden one stands only half a unit from the living one, so a blast there would reach it if
  // being out of view did not spare it.
  for (SomeEnemy* enemy : {&dead, &living, &hidden}) {
    enemy->isInit = true;
    enemy->HP = enemy == &dead ? 0 : 500;
    enemy->isInCamera = enemy != &hidden;
    enemy->tfOrigin = enemy->object();
  }
  // The list holds an empty entry, which the search must pass over.
  game.ListEnemy = {nullptr, dead, living};
  // The rocket starts out after the dead one and must turn to the living one, whose 500 drop by
  // its 100 to 400.
  bullets.CreateRocketPlayer(soldier, {}).OnInitRocket1(dead, {0, 8, 100, false});
  Fly(2.5f);
  EXPECT_EQ(living.HP, 400);
  EXPECT_EQ(hidden.HP, 500) << "blasts spare who is out of view";
  EXPECT_EQ(dead.HP, 0);
}

}  // namespace
}  // namespace game
