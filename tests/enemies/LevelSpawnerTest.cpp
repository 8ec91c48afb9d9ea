/*
 * Builds small levels in memory and lets time run to see when listed enemies appear and when a
 * checkpoint counts as done. Describe or DescriptionOf puts the level into
 * DataLoader::LevelDataCurrent, which has to happen before the first Play. After that the tests
 * read the outcome from game.ListEnemy, game.CheckPoint and the level's own points.
 */
#include "enemies/LevelSpawner.h"

#include "core/EventDispatcher.h"
#include "core/data/LevelZone.h"
#include "tests/enemies/Fight.h"

namespace game {
namespace {

class LevelSpawnerTest : public Fight {
 protected:
  // A checkpoint for each list; enemies stand at these places.
  void Describe(const std::vector<std::vector<float>>& checkpoints, int type = 1) {
    auto level = std::make_shared<LevelData>();
    level->isReaded = true;
    for (const std::vector<float>& places : checkpoints) {
      Points& point = level->points.emplace_back();
      // The size already includes the new point, so the first checkpoint lies at 10 and the second
      // at 20.
      point.checkpoint_pos_x = 10.0f * level->points.size();
      point.totalEnemy = static_cast<int>(places.size());
      for (const float x : places)
        point.enemyData.enemyDataInfo.push_back({.type = type, .pos_x = x});
    }
    level->points[0].isUnlocked = true;
    DataLoader::LevelDataCurrent = level;
  }
  const Points& At(int checkpoint) { return DataLoader::LevelDataCurrent->points[checkpoint]; }
  void Kill(const Ref<BaseEnemy>& enemy) { enemy->AddHealthPoint(-1000, EWeapon::EXCEPTION); }
};

TEST_F(LevelSpawnerTest, EnemiesComeWhenThePlayerIsNearAndTheirDeathsOpenTheNextCheckpoint) {
  Describe({{5, 10.4f, 10.5f}, {8}});
  Play(0.1f);
  EXPECT_EQ(game.ListEnemy.size(), 2);  // the view and 4 units more
  player.object().SetPosition({3, 0});
  Play(0.1f);
  ASSERT_EQ(game.ListEnemy.size(), 3);
  while (!game.ListEnemy.empty()) Kill(game.ListEnemy.front());
  EXPECT_EQ(game.TotalEnemyKilled, 3);
  // The deaths alone do not move the checkpoint on; that takes the next step of play.
  EXPECT_EQ(game.CheckPoint, 0);
  Play(0.1f);
  EXPECT_EQ(game.CheckPoint, 1);
  EXPECT_EQ(game.ListEnemy.size(), 1);
  Play(6);  // nobody comes twice
  EXPECT_EQ(game.ListEnemy.size(), 1);
}

TEST_F(LevelSpawnerTest, AnEnemyCountsForItsOwnCheckpointHoweverItEnds) {
  Describe({{5, 6}, {7, 8}});
  Play(0.1f);
  const Ref<BaseEnemy> straggler = game.ListEnemy.front();
  const Ref<BaseEnemy> other = game.ListEnemy.back();
  // The count moves on while both enemies of checkpoint 0 still live. One then dies and one is
  // merely switched off, so the first total falls from 2 to 0 and the second keeps its 2.
  game.CheckPoint = 1;
  Kill(other);
  straggler->object().Switch(false);
  EXPECT_EQ(At(0).totalEnemy, 0);
  EXPECT_EQ(At(1).totalEnemy, 2);
}

TEST_F(LevelSpawnerTest, AHarderDifficultyStrengthensWhoIsListedAsMuchAsAnyWave) {
  GameMode::Instance().MODE = GameMode::HARD;
  DataLoader::LevelDataCurrent = std::make_shared<LevelData>(
      DescriptionOf({{.x = 10, .enemies = {"TANKER 5 0"}}}, /*level=*/0));
  Play(0.1f);
  ASSERT_EQ(game.ListEnemy.size(), 1);
  EXPECT_EQ(game.ListEnemy.front()->HP, Spawn(ETypeEnemy::TANKER, {6, 0}, kAsTheLevel).HP);
}

TEST_F(LevelSpawnerTest, ARecordOfNoKnownKindDoesNotBlockTheWay) {
  Describe({{5, 6}}, /*type=*/77);
  Play(0.1f);
  EXPECT_TRUE(game.ListEnemy.empty());
  EXPECT_TRUE(At(0).isGo);
}

TEST_F(LevelSpawnerTest, WhoCannotBeFoundIsGivenUpNearTheCheckpoint) {
  Describe({{5}, {30}});
  Play(4);
  EXPECT_FALSE(At(0).isGo);
  game.ListEnemy.front()->object().SetPosition({8, 0});
  // At 5 he was five units from the checkpoint at 10, and those four seconds did not count. From 8
  // the wait starts afresh and ends between 2.9 and 3.1 seconds.
  Play(2.9f);
  EXPECT_FALSE(At(0).isGo);
  Play(0.2f);
  EXPECT_TRUE(At(0).isGo);
}

}  // namespace
}  // namespace game
