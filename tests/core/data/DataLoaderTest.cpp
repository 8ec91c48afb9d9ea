/*
 * Loads the shipped tables through DataLoader from the enciphered and the plain folder, then
 * changes single files to see how a missing or broken one is reported. The loader's tables and the
 * folder switch are static and shared between tests, so the fixture sets up the profiles first and
 * resets the switch at the end.
 */
#include "core/data/DataLoader.h"

#include <gmock/gmock.h>

#include "core/data/ReadTable.h"
#include "core/persistence/CipherSettings.h"
#include "core/persistence/ProfileManager.h"
#include "engine/LogCapture.h"
#include "player/KorrinProfile.h"
#include "tests/core/data/ChangedContent.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// The shipped tables, and the errors that loading them logs.
class DataLoaderTest : public testing::Test {
 protected:
  // The cipher settings come from the same content as the tables, and the profiles need them
  // before a test loads anything.
  DataLoaderTest() { ProfileManager::init(CipherSettings::Read(*content)); }
  ~DataLoaderTest() override {
    // The switch is static and would otherwise carry over into the next test.
    Tables::isLoadResourceDecrypt = false;
    ProfileManager::shutdown();
  }

  const std::shared_ptr<ChangedContent> content = std::make_shared<ChangedContent>(OpenContent());
  World world{Services{.content = content}};
  std::vector<std::string> errors;

 private:
  const LogCapture capture_{errors, Log::Level::Error};
};

TEST_F(DataLoaderTest, EveryTableLoadsFromBothFolders) {
  for (const bool isPlain : {false, true}) {
    Tables::isLoadResourceDecrypt = isPlain;
    // Tables from the first pass are dropped, so that the second has to read the other folder.
    DataLoader::Forget();
    DataLoader::LoadData();
    DataLoader::LoadDataCampaign();
    DataLoader::LoadDataBossMode();
    DataLoader::LoadStarterPack();
    EXPECT_THAT(errors, IsEmpty()) << (isPlain ? "plain" : "enciphered");
  }
  const WeaponProfile& rifle = *ProfileManager::weaponsRifle[0];
  EXPECT_GT(rifle.GetOption(EOptionWeaponProfile::SPEED_BULLET), 5);
  EXPECT_LT(rifle.GetOption(EOptionWeaponProfile::FIRE_RATE), 1);
  EXPECT_GT(ProfileManager::korrins[2]->HP(), 1000);
  EXPECT_EQ(DataLoader::rankInfor[18].Level, 18);
  EXPECT_TRUE(DataLoader::characterData[0].skills[0].ActiveDuration.empty());
  // Index 59 is the last of 60 levels counted from 0, and a freshly loaded mission must not count
  // as completed.
  EXPECT_FALSE(
      DataLoader::missionDataRoot_SuperHard[59].missionDataLevel.missionData[2].IsCompleted());
}

TEST_F(DataLoaderTest, AMissingTableIsNamedAndTheNextCallTriesAgain) {
  const std::string level = "enciphered/Mission/Hard/Encrypt/Level7";
  const auto gold = [](int level) {
    return DataLoader::missionDataRoot_Hard[level].missionDataLevel.missionData[0].gold;
  };
  content->changes[level] = std::nullopt;
  DataLoader::LoadDataCampaign();
  // Exactly one error is expected, so the other levels must load without a complaint although
  // level 7 is gone.
  EXPECT_THAT(errors,
              ElementsAre(HasSubstr("Mission/Hard/Encrypt/Level7: there is no such table")));
  // The missing level still has its place in the list, with gold at 0, so level 8 is not shifted
  // into it.
  EXPECT_EQ(gold(7), 0);
  const int paid = gold(8);
  EXPECT_GT(paid, 0);

  content->changes.clear();
  // With the file back, a plain second call fills in level 7 without Forget(), and level 8 keeps
  // its value.
  DataLoader::LoadDataCampaign();
  EXPECT_GT(gold(7), 0);
  EXPECT_EQ(gold(8), paid);
}

TEST_F(DataLoaderTest, ALevelCountsItsEnemiesAndABrokenOneIsAbsent) {
  // The plain folder lets the test write the level as readable JSON.
  Tables::isLoadResourceDecrypt = true;
  const std::string path = Tables::Path(SPaths::PathMapCampaign, "Level", 3);
  content->changes["tables/" + path + ".json"] = R"({"isReaded": true, "points": [
      {"totalEnemy": 9, "enemyData": {"enemyDataInfo": [{"type": 1}, {"type": 2}]}}]})";
  DataLoader::LoadLevelJsonData(path);
  // The file claims 9 enemies but lists two, and the list wins.
  EXPECT_EQ(DataLoader::LevelDataCurrent->points.at(0).totalEnemy, 2);

  content->changes["tables/" + path + ".json"] = R"({"isReaded": true, "poi)";
  DataLoader::LoadLevelJsonData(path);
  // The text breaks off inside a key. The level loaded before must not linger as the current one,
  // and the single error names the table's path.
  EXPECT_FALSE(DataLoader::LevelDataCurrent);
  EXPECT_THAT(errors, ElementsAre(HasSubstr("Map/Decrypt/Level3")));
}

}  // namespace
}  // namespace game
