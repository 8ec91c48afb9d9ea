#include "enemies/LevelGrowth.h"

#include <gtest/gtest.h>

#include "core/data/DataLoader.h"
#include "enemies/BaseEnemy.h"
#include "enemies/roster/turrets/USung.h"
#include "gameplay/GameMode.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "tools/ProvingGround.h"

namespace game {
namespace {

TEST(LevelGrowthTest, WhateverStandsInALateLevelIsStrongerWithoutAWordFromItsScene) {
  struct Strength {
    float health = 0;
    float blow = 0;  // his hardest
    float harm = 0;  // by all of them
  };
  ProvingGround ground;
  PlayerMain& soldier = ground.soldier();
  soldier._PlayerData = std::make_unique<PlayerData>(soldier, 0, 29);  // he outlives them all
  ground.Fight(kFrameTime);
  const auto strengthOf = [&](const EnemyKind& kind, int level) {
    DataLoader::LevelDataCurrent->level = level;
    const float unhurt = ground.damageTaken;
    BaseEnemy& enemy = ground.Spawn(kind);
    ground.Fight(5, [&] { return enemy.cacheEnemy && enemy.HP > 1; });
    Strength strength{.health = enemy.HP};
    ground.FightUntilHurt(60);
    ground.Fight(15, [&, before = unhurt]() mutable {
      strength.blow = std::max(strength.blow, ground.damageTaken - before);
      before = ground.damageTaken;
      return false;
    });
    strength.harm = ground.damageTaken - unhurt;
    ground.Clear();
    return strength;
  };
  for (const EnemyKind& kind : AllEnemyKinds()) {
    if (kind.name == "ChoSoi") continue;  // who begins by himself is as strong everywhere
    const Strength first = strengthOf(kind, 0), late = strengthOf(kind, 12);
    // A bomber has no health, and a parked plane does no harm.
    if (first.health > 0) EXPECT_GT(late.health, 2 * first.health) << kind.name;
    if (kind.name == "MaybayMap") continue;
    // One misses more often than before, another now strikes with the lesser of his weapons.
    EXPECT_TRUE(late.blow > 2 * first.blow || late.harm > 2 * first.harm) << kind.name;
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
