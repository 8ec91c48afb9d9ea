/*
 * Reads small JSON records into their types and checks the rules around them: how keys and names
 * are matched, what an absent field becomes, and which entry serves a level outside the list. Most
 * records come from text in the test; the last goes through the world's resources and files held
 * in memory.
 */
#include <gtest/gtest.h>

#include "core/data/AtLevel.h"
#include "core/data/DataEVL.h"
#include "core/data/EnemyCharactor.h"
#include "core/data/KnifeDataLoader.h"
#include "core/data/LevelData.h"
#include "engine/World.h"
#include "engine/data/Fields.h"

namespace game {
namespace {

TEST(LevelDataTest, ReadsWhatTheLevelEditorWrites) {
  const LevelData level = ReadRecord<LevelData>(R"({"isReaded": true, "points": [
      {"checkpoint_pos_x": 12.5, "checkpoint_pos_y": -1, "isUnlocked": true, "enemyData": {
        "enemyDataInfo": [{"type": 4, "isMove": true, "level": 2, "pos_x": 3, "pos_y": 0.5}]}}]})",
                                                "Level0");
  ASSERT_TRUE(level.isReaded);
  const EnemyDataInfo& enemy = level.points.at(0).enemyData.enemyDataInfo.at(0);
  // The key is written isMove and the field ismove, so the match must not depend on case.
  EXPECT_TRUE(enemy.ismove);
  EXPECT_EQ(enemy.level, 2);
  EXPECT_EQ(enemy.pos_y, 0.5f);
  EXPECT_FALSE(enemy.created);
}

TEST(KnifeDataLoaderTest, NamesItsTextByNameOrByNumber) {
  // The number 94 and the name "Hammer" must give the same text.
  for (const char* id : {"94", R"("Hammer")"})
    EXPECT_EQ(ReadRecord<KnifeDataLoader>(Text(R"({"IdName": )", id, "}"), "Knife0").IdName,
              Localization0::Hammer);
}

TEST(EnemyTest, SeesSomewhereBetweenItsLimitsWhateverItsLevel) {
  World world;
  const EnemyCharactor tank = ReadRecord<EnemyCharactor>(
      R"({"name": "Tank", "enemy": [{"HP": 10}, {"HP": 20, "Vision_Min": 3, "Vision_Max": 5}]})",
      "Tank0");
  EXPECT_EQ(AtLevel(tank.enemy, -1).HP, 10);
  // With two entries, level -1 takes the first and level 14 the last. The copy is needed because
  // Vision() sets CacheVision on it, somewhere from 3 to 5.
  Enemy own = AtLevel(tank.enemy, 14);
  own.Vision();
  EXPECT_GE(own.CacheVision, 3);
  EXPECT_LE(own.CacheVision, 5);
  // An empty list has no nearest entry to fall back on, so it throws.
  EXPECT_THROW(AtLevel(std::vector<Enemy>(), 0), std::out_of_range);
}

TEST(DataEVLTest, IsFoundByTheNameOfTheEnemy) {
  const auto files = std::make_shared<MemoryFiles>();
  files->files["tables/Charactor/Enemies/EnemyAkm.json"] = R"({"datas": [{"hp": 40, "speed": 2}]})";
  World world{Services{.content = files}};
  // The resource is asked for without the "tables/" folder and the ".json" ending that its file
  // has.
  EXPECT_EQ(world.resources.Load<DataEVL>("Charactor/Enemies/EnemyAkm")->datas.at(0).hp, 40);
}

}  // namespace
}  // namespace game
