#include "bosses/sunray/Boss_Sunray.h"

#include <gtest/gtest.h>

#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

TEST(Boss_SunrayTest, ComesBackIntoViewAfterADash) {
  BossArena fight(EBoss::Sun_Ray);
  fight.player->isBatTu = true;
  const auto isAway = [&fight] {
    const ViewPos& view = LevelCamera().viewPos;
    const float x = fight.boss->GetPosition().x;
    return x < view.minX || x > view.maxX;
  };
  for (int dash = 0; dash < 3; ++dash) {
    ASSERT_TRUE(fight.WaitUntil(isAway, 300));
    EXPECT_TRUE(fight.WaitUntil([&] { return !isAway(); }, 1));
  }
}

}  // namespace
}  // namespace game
