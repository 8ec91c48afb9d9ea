#include "enemies/LevelGrowth.h"

#include <gtest/gtest.h>

#include "core/data/DataLoader.h"
#include "enemies/BaseEnemy.h"
#include "enemies/roster/turrets/USung.h"
#include "gameplay/GameMode.h"
#include "tools/ArmedGround.h"

namespace game {
namespace {

TEST(LevelGrowthTest, WhateverStandsInALateLevelIsStrongerWithoutAWordFromItsScene) {
  ProvingGround ground;
  const auto healthOf = [&](const EnemyKind& kind, int level) {
    DataLoader::LevelDataCurrent->level = level;
    BaseEnemy& enemy = ground.Spawn(kind, 3, /*moves=*/false);
    ground.Fight(5, [&] { return enemy.cacheEnemy && enemy.HP > 1; });
    const float health = enemy.HP;
    ground.Clear();
    return health;
  };
  for (const EnemyKind& kind : EnemyKinds()) {
    const float first = healthOf(kind, 0);
    if (first > 0) EXPECT_GT(healthOf(kind, 12), 2 * first) << kind.name;  // a bomber has none
  }
}

TEST(LevelGrowthTest, ATurretDealsWhatItsSceneNamesTwiceOnHardAndFourTimesOnSuper) {
  constexpr float kOfAHit = 2;  // a hit costs him its damage twice
  ProvingGround ground;
  DataLoader::LevelDataCurrent->level = 12;
  constexpr std::pair<GameMode::Mode, float> kBlows[] = {
      {GameMode::NORMAL, 10}, {GameMode::HARD, 20}, {GameMode::SUPER_HARD, 40}};
  for (const auto& [mode, blow] : kBlows) {
    GameMode::Instance().MODE = mode;
    ground.Place("GameObject/Enemies/USung", 3).Find<USung>()->DAMAGED = 10;
    const float before = ground.damageTaken;
    EXPECT_TRUE(ground.FightUntilHurt(10));
    EXPECT_FLOAT_EQ(ground.damageTaken - before, kOfAHit * blow);
    ground.Clear();
  }
  GameMode::Instance() = {};
}

TEST(LevelGrowthTest, AFoundGunIsNoWeakerThanHisOwn) {
  ArmedGround ground;
  const EnemyKind& tank = EnemyKinds()[FindEnemyKind(static_cast<int>(ETypeEnemy::TANK_1))];
  const auto damageOf = [&](const GunKind& own, const GunKind& gun) {
    ground.Arm(own, 2);
    if (gun.isSpecial) ground.Arm(gun, 0);
    BaseEnemy& target = ground.Spawn(tank, 0.5f, /*moves=*/false);
    ground.Fight(0.5f);
    constexpr float kEndless = 1e6f;
    target.HP = kEndless;
    ground.Hold(Key::X, true);
    ground.Fight(3);
    ground.Hold(Key::X, false);
    const float damage = kEndless - target.HP;
    ground.Clear();
    return damage;
  };
  constexpr int kOneBullet = 0, kThreeBullets = 3;
  for (const int id : {kOneBullet, kThreeBullets}) {
    const GunKind& own = GunKinds()[id];
    const float damage = damageOf(own, own);
    ASSERT_GT(damage, 0);
    for (const GunKind& gun : GunKinds())
      if (gun.isSpecial) {
        const float found = damageOf(own, gun);
        EXPECT_GT(found, damage) << gun.name << " for " << own.name << " " << found / damage;
      }
  }
}

}  // namespace
}  // namespace game
