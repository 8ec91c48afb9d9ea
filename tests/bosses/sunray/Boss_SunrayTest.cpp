#include "bosses/sunray/Boss_Sunray.h"

#include <gtest/gtest.h>

#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

bool IsInView(const Component& who) {
  const ViewPos& view = LevelCamera().viewPos;
  const float x = who.object().position().x;
  return x > view.minX && x < view.maxX;
}

TEST(Boss_SunrayTest, ComesBackIntoViewAfterADash) {
  BossArena fight(EBoss::Sun_Ray);
  fight.player->isBatTu = true;
  const auto isAway = [&fight] { return !IsInView(*fight.boss); };
  for (int dash = 0; dash < 3; ++dash) {
    ASSERT_TRUE(fight.WaitUntil(isAway, 300));
    EXPECT_TRUE(fight.WaitUntil([&] { return !isAway(); }, 1));
  }
}

TEST(Boss_SunrayTest, ItsEndIsSeenAndSoIsTheSoldierAlsoIfItWasBeyondTheEdge) {
  BossArena fight(EBoss::Sun_Ray);
  fight.player->isBatTu = true;
  ASSERT_TRUE(fight.WaitUntil([&] { return !IsInView(*fight.boss); }, 300));
  fight.Kill();
  fight.Wait(2.5f);
  EXPECT_TRUE(IsInView(*fight.boss));
  EXPECT_TRUE(IsInView(*fight.player));
}

}  // namespace
}  // namespace game
