/*
 * Works the designers' tools through Workbench by text steps and checks the files they write. A
 * step such as "level=9" sets a field, and a bare word such as "write" presses a button. All
 * writing goes into a Draft laid over the shipped content, so the shipped files stay untouched,
 * and each test can compare both or let the game play from the draft.
 */
#include "tools/designer/Workbench.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "core/data/DataEVL.h"
#include "core/data/LevelZone.h"
#include "core/data/ReadTable.h"
#include "engine/data/Fields.h"
#include "engine/data/SceneFiles.h"
#include "pipeline/content/CheckTables.h"
#include "progression/quests/StarMission.h"
#include "progression/rewards/RankInfor.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"

namespace game {
namespace {

// The shipped content, below what was written.
struct Draft : MemoryFiles {
  // What was written hides the shipped file of the same path, so a tool reads back its own
  // changes.
  std::optional<std::string> Read(const std::string& path) const override {
    return files.contains(path) ? MemoryFiles::Read(path) : shipped->Read(path);
  }
  bool Exists(const std::string& path) const override { return Read(path).has_value(); }
  // Names come from the shipped content alone: a loop over them is not disturbed by files written
  // meanwhile, and a new file such as X.json is not listed.
  std::vector<std::string> List(const std::string& folder) const override {
    return shipped->List(folder);
  }
  std::shared_ptr<FileStore> shipped = OpenContent();
};

// Reads a level file as the game does and writes the result as JSON, so that two files laid out
// differently compare equal if they mean the same. Without the check for points, two levels that
// came out empty would pass as equal.
Json Meaning(const std::string& levelFile) {
  constexpr float kOnTheGround = 9999;  // JSON cannot hold what is no number,
  constexpr float kFar = 8888;          // or without an end
  LevelData level = ReadLevelData(levelFile, "level");
  EXPECT_FALSE(level.points.empty());
  for (Points& point : level.points)
    for (EnemyDataInfo& enemy : point.enemyData.enemyDataInfo) {
      // Adding offsets leaves tiny differences, so positions are compared in hundredths: 12.300001
      // counts as 12.3.
      enemy.pos_x = std::round(enemy.pos_x * 100) / 100;  // in a squad it is a sum
      // The test for NaN has to come first, because clamp would hand a NaN on. Infinite heights
      // end at 8888 or -8888, so they cannot be mistaken for the 9999 that stands for the ground.
      enemy.pos_y = std::isnan(enemy.pos_y) ? kOnTheGround : std::clamp(enemy.pos_y, -kFar, kFar);
    }
  Json json;
  WriteValue(json, level);
  return json;
}

struct WorkbenchTest : testing::Test {
  // Each call opens a new Workbench, so nothing but the files in draft carries over to the next. A
  // step that throws ends the call, and the steps after it are not done.
  void Use(const std::string& tool, const std::vector<std::string>& steps) {
    Workbench bench(draft);
    bench.Take(tool);
    for (const std::string& step : steps) bench.Do(step);
  }
  // Compares the written file with the shipped one as Record sees them, so layout and order of
  // keys do not matter. If the tool wrote nothing, at() throws and the test fails.
  template <class Record>
  void ExpectSameToTheGame(const std::string& file) {
    Json before, after;
    WriteValue(before, ReadRecord<Record>(*draft->shipped->Read(file), file));
    WriteValue(after, ReadRecord<Record>(draft->files.at(file), file));
    EXPECT_EQ(after, before) << file;
  }

  std::shared_ptr<Draft> draft = std::make_shared<Draft>();
};

TEST_F(WorkbenchTest, EveryShippedFileMeansTheSameAfterReadingAndWriting) {
  const auto stem = [](const std::string& file) {
    return std::filesystem::path(file).stem().string();
  };
  for (const std::string& file : draft->List("tables/Map/Decrypt")) {
    Use("CreateLevelJson", {"levelFileName=" + stem(file), "readLevel", "writeLevel"});
    EXPECT_EQ(Meaning(draft->files.at(file)), Meaning(*draft->shipped->Read(file))) << file;
  }
  for (const auto& [folder, mode] :
       {std::pair{"Normal", "NORMAL"}, {"Hard", "HARD"}, {"SuperHard", "SUPER_HARD"}}) {
    for (const std::string& file : draft->List(Text("tables/Mission/", folder, "/Decrypt"))) {
      // Cuts off "Level", so that Level1003 gives 1003; for the ranks below, substr(4) cuts off
      // "Rank" in the same way.
      Use("ToolCreateMission",
          {Text("mode=", mode), "level=" + stem(file).substr(5), "read", "write"});
      ExpectSameToTheGame<MissionDataRoot>(file);
    }
  }
  for (const std::string& file : draft->List("tables/Rank/Decrypt")) {
    Use("CreateRankInfoTool", {"Level=" + stem(file).substr(4), "load", "save"});
    ExpectSameToTheGame<RankInfor>(file);
  }
  // The loops would pass without checking a thing if the lists came back empty.
  EXPECT_GT(draft->files.size(), 180u);
  EXPECT_THAT(CheckTables(*draft), testing::IsEmpty());  // else the game would not build
}

// Keys that the tool does not know must survive at the place where they stood: "note" with the
// level, "song" with its point, "DropCoin" with the second enemy. "gift" goes because its enemy is
// removed. The last "add" is done with nothing selected, so it makes a new, empty point.
TEST_F(WorkbenchTest, UnknownKeysStayWithTheirEnemy) {
  std::string& file = draft->files["tables/Map/Decrypt/X.json"];
  file = R"({"isReaded": true, "note": 1, "points": [{"song": 2, "enemyData": {"enemyDataInfo": [
      {"type": 1, "gift": true}, {"type": 5, "level": 2, "isMove": true, "DropCoin": true}]}}]})";
  Use("CreateLevelJson", {"levelFileName=X", "readLevel", "on=Point_0/0", "remove",
                          "on=Point_0/PISTOL_2", "at=[3.5,-1]", "on=", "add", "on=", "writeLevel"});
  EXPECT_EQ(
      file,
      R"({"isReaded":true,"points":[{"checkpoint_pos_x":0,"checkpoint_pos_y":0,)"
      R"("isUnlocked":false,"enemyData":{"enemyDataInfo":[{"type":5,"isMove":true,"level":2,)"
      R"("pos_x":3.5,"pos_y":-1,"DropCoin":true}]},"song":2},{"checkpoint_pos_x":0,)"
      R"("checkpoint_pos_y":0,"isUnlocked":false,"enemyData":{"enemyDataInfo":[]}}],"note":1})");
}

// The checkpoint moves from (20,9) to (21,12), so its enemies move by 1 and 3: the BEE goes from
// 17 2 to 18 5. The TANKER has no height and moves only sideways, from 13 to 14. The PISTOL is
// then given a height of its own, 4, and with that loses its "drops".
TEST_F(WorkbenchTest, ARaisedCheckpointLeavesItsEnemiesOnTheGroundAndWhoIsRaisedNoLongerDrops) {
  std::string& file = draft->files["tables/Map/Decrypt/X.json"];
  file =
      R"({"zones": [{"x": 20, "y": 9, "enemies": ["TANKER 13", "PISTOL 15 drops", "BEE 17 2"]}]})";
  Use("CreateLevelJson", {"levelFileName=X", "readLevel", "on=Point_0", "at=[21,12]",
                          "on=Point_0/1", "at=[16,4]", "on=", "writeLevel"});
  EXPECT_EQ(Json::parse(file)["zones"][0]["enemies"].dump(),
            R"(["TANKER 14","PISTOL 16 4","BEE 18 5"])");
}

// In this format the level stands once for the whole file. The added enemy is written without one
// of its own, so it shares level 9. "add" also selects what it made, which is why "at" moves the
// new enemy.
TEST_F(WorkbenchTest, ANewEnemyIsAsStrongAsTheOthers) {
  std::string& file = draft->files["tables/Map/Decrypt/X.json"];
  file = R"({"level": 9, "zones": [{"x": 20, "enemies": ["TANKER 13"]}]})";
  Use("CreateLevelJson",
      {"levelFileName=X", "readLevel", "on=Point_0", "add", "at=[15,2]", "on=", "writeLevel"});
  EXPECT_EQ(Json::parse(file)["zones"][0]["enemies"].dump(), R"(["TANKER 13","SNIPER 15 2"])");
}

TEST_F(WorkbenchTest, AMistakeWritesNothing) {
  for (const char* step : {"levelFileName=Nowhere", "levelFilename2=Level0"})
    EXPECT_THROW(Use("CreateLevelJson", {step, "readLevel", "writeLevel"}), DataError) << step;
  EXPECT_THROW(Use("ToolCreateMission", {"level=60", "write"}), DataError);
  // The gold is beyond 32 bits, the indexes lie before the list and absurdly far behind its start,
  // and 1e39 is more than a float can hold, about 3.4e38.
  for (const char* step : {"missionData.0.gold=99999999999", "missionData.-1.gold=5",
                           "missionData.1000000000.gold=5", "at=[1e39,0]"})
    EXPECT_THROW(Use("ToolCreateMission", {step, "write"}), DataError) << step;
  // A rank table is no source for enemy data, so the clone must stop before it writes.
  EXPECT_THROW(Use("CloneDataEVL", {"fileData=Rank/Decrypt/Rank1",
                                    "fileDataClone=Charactor/Enemies/EnemyAkm", "run"}),
               DataError);
  // This one does not throw, yet it must not write a file either.
  Use("ToolCreateMission", {"mode=TUTORIAL", "write"});
  EXPECT_THAT(draft->files, testing::IsEmpty());
}

TEST_F(WorkbenchTest, ButtonsWriteWhatWasSet) {
  const auto written = [&](const char* table) {
    return Json::parse(draft->files.at(Text("tables/", table, ".json")));
  };
  // LEVEL_S3 is stored as Level1003, and the entry numbers count from zero.
  Use("ToolCreateMission", {"mode=HARD", "level=LEVEL_S3",
                            "missionRoot.missionDataLevel.missionData.1.gold=7", "write"});
  EXPECT_EQ(written("Mission/Hard/Decrypt/Level1003")["missionDataLevel"]["missionData"][1]["gold"],
            7);
  Use("CreateRankInfoTool", {"Level=9", "load", "getNameNExp", "save"});
  EXPECT_GT(written("Rank/Decrypt/Rank9")["Exp"], 0);
  EXPECT_EQ(written("Rank/Decrypt/Rank9")["Gold"], 0);

  draft->files["tables/Rows.json"] =
      R"({"enemy": [{"HP": 1, "Damage": 9, "DamageLv2": 2, "Speed": 3,
      "Time_Reload_AttackLv2": 4, "Vision_Max": 5}]})";
  draft->files["tables/Lists.json"] =
      R"({"HP": [1], "Damage": [2, 9], "Speed": [3], "TimeReload": [4], "MaxVision": [5]})";
  // The same row is sent in two layouts. With "lv2" the damage comes from DamageLv2, so it is 2
  // and not 9; in the lists the surplus 9 has no partner in the other columns and is dropped. C is
  // a copy of A, so all three tables must be equal.
  Use("SentJsonToDataEVL",
      {"txt=Rows", "data=A", "lv2", "sentData", "txt=Lists", "data=B", "isArrayJson", "sentData"});
  Use("CloneDataEVL", {"fileData=A", "fileDataClone=C", "run"});
  for (const char* table : {"A", "B", "C"})
    EXPECT_EQ(written(table).dump(),
              R"({"datas":[{"hp":1,"damage":2,"speed":3,"timeReload":4,"maxVision":5}]})");
}

// Two enemies are placed, one at the moved first checkpoint and one at a new checkpoint at 400,
// and the level is then played from the draft. The inner block closes the bench before the game is
// built.
TEST_F(WorkbenchTest, TheScriptedPlayerWinsANewLevel) {
  {
    Workbench bench(draft);
    bench.OpenScene("Level 0");
    bench.Take("CreateLevelJson");
    for (const char* step :
         {"on=Point_0", "at=[22,0]", "on=Point_0/0", "type=PISTOL", "at=[6,-1.9]", "on=", "add",
          "at=[400,0]", "add", "type=TANKER", "at=[52,-1.9]", "on=", "add", "on=", "writeLevel"})
      bench.Do(step);
  }
  // The tool writes into the Decrypt folder, so the tables have to be read from there. The flag is
  // static, so its usual value is put back after the game.
  const bool usual = std::exchange(Tables::isLoadResourceDecrypt, true);
  Playthrough game(1, std::make_shared<ScriptedPlayer>());
  // Swapped before Play, so that the level is loaded from the draft and not from the shipped
  // content.
  game.world().services.content = draft;
  const Playthrough::Score score = game.Play("Level 0");
  Tables::isLoadResourceDecrypt = usual;
  EXPECT_EQ(score.state, EGamePlay::WIN);
  EXPECT_THAT(score.kills, testing::AllOf(testing::Ge(2), testing::Lt(50)));  // the scene has waves
}

}  // namespace
}  // namespace game
