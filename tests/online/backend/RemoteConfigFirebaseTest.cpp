/*
 * Checks that the powers of campaign levels are read from a text table, and that a level without a
 * readable power gets 1000.
 */
#include "online/backend/RemoteConfigFirebase.h"

#include <gtest/gtest.h>

#include "core/data/GameConfig.h"
#include "core/data/ReadTable.h"
#include "engine/LogCapture.h"

namespace game {
namespace {

TEST(RemoteConfigFirebaseTest, UnreadablePowersAreAThousand) {
  const auto files = std::make_shared<MemoryFiles>();
  // The second column is the power. "4 70 9" still gives 70, while "2", "3 much", the empty fifth
  // line and the level past the end give 1000.
  files->files["tables/PowerDefault/Decrypt/Campaign1.txt"] = "1 2500\r\n2\n3 much\n4 70 9\n\n6 8";
  World world{Services{.content = files}};
  Tables::isLoadResourceDecrypt = true;
  RemoteConfigFirebase& config = world.Create("Server").Add<RemoteConfigFirebase>();
  const LogCapture silence;
  config.OnInit();
  Tables::isLoadResourceDecrypt = false;
  const int powers[] = {2500, 1000, 1000, 70, 1000, 8, 1000};
  for (int level = 0; level < 7; ++level)
    EXPECT_EQ(config.PowerCampaignValue(1, level), powers[level]) << level;
  // No table was supplied for campaign 2, and -1 is no level, yet both calls must return a usable
  // number.
  EXPECT_EQ(config.PowerCampaignValue(2, 0), 1000);
  EXPECT_EQ(config.PowerCampaignValue(3, -1), 1000);
  EXPECT_EQ(
      config.GetDoubleValue(RemoteConfigFirebase::DROP_GOLD_MISSION, GameConfig::DROP_GOLD_MISSION),
      0.5);
}

}  // namespace
}  // namespace game
