#include "enemies/LevelGrowth.h"

#include <gtest/gtest.h>

#include "core/data/DataLoader.h"
#include "enemies/BaseEnemy.h"
#include "enemies/roster/turrets/USung.h"
#include "gameplay/GameMode.h"
#include "tools/ProvingGround.h"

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

}  // namespace
}  // namespace game
