/*
 * Moves one of the boss's shots onto a player marked as invisible and expects it to hurt him
 * within two frames. He is healed just before, so an earlier hit cannot pass for this one.
 */
#include "bosses/snowball/Boss14.h"

#include <gtest/gtest.h>

#include "bosses/parts/BulletBoss1_3.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

TEST(Boss14Test, ItsShotsAlsoHitWhomNobodySees) {
  BossArena fight(*FindBossKind("Boss14"));
  const auto shots = [&fight] { return fight.world().FindAll<BulletBoss1_3>(); };
  ASSERT_TRUE(fight.WaitUntil([&] { return fight.Heal(), !shots().empty(); }, 60));
  fight.Heal();
  fight.player->isInVisible = true;
  shots()[0]->object().SetPosition(fight.player->Origin());
  fight.Wait(2 * kFrameTime);
  EXPECT_TRUE(fight.Heal());
}

}  // namespace
}  // namespace game
