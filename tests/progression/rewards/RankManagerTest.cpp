/*
 * Checks that a total of experience turns into a rank, a progress text and a fraction. The
 * thresholds come from the loaded rank table, so the cases follow the data. The total is stored in
 * the profile as well, because the two progress methods take no argument.
 */
#include "progression/rewards/RankManager.h"

#include "core/data/DataLoader.h"
#include "tests/core/persistence/SavedGameTest.h"

namespace game {
namespace {

TEST(RankManagerTest, ShowsTheWayToTheNextRank) {
  World world{Services{.content = OpenContent()}};
  ProfileManager::init(CipherSettings::Read(*world.services.content));
  DataLoader::LoadData();
  const int first = DataLoader::rankInfor[1].Exp;
  const int second = DataLoader::rankInfor[2].Exp;
  const int last = DataLoader::rankInfor[18].Exp;
  // Progress counts from the threshold of the current rank: with thresholds of 100 and 250, a
  // total of 100 would read 0/150.
  const struct {
    int total;
    int rank;
    std::string text;
    float part;
  } cases[] = {{0, 0, Text("0/", first), 0},
               {first - 1, 0, Text(first - 1, '/', first), (first - 1.0f) / first},
               {first, 1, Text("0/", second - first), 0},
               {last, 18, "کامل", 1},
               {last + 1, 18, "کامل", 1}};
  for (const auto& [total, rank, text, part] : cases) {
    ProfileManager::ExpRankProfile->setValue(total);
    EXPECT_EQ(RankManager::GetRankCurrentByExp(total).Level, rank);
    EXPECT_EQ(RankManager::ExpCurrent(), text);
    EXPECT_FLOAT_EQ(RankManager::ExpCurrent01(), part);
  }
  ProfileManager::shutdown();
}

}  // namespace
}  // namespace game
