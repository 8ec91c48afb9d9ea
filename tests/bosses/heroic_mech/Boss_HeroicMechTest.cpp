/*
 * Kills the mech with isBoss cleared: the game must keep running, and the player, with Right held,
 * must get more than 3 units further in the next 3 s.
 */
#include "bosses/heroic_mech/Boss_HeroicMech.h"

#include <gtest/gtest.h>

#include "tests/bosses/BossArena.h"

namespace game {
namespace {

TEST(Boss_HeroicMechTest, AsAnOrdinaryEnemyItLeavesTheLevelAndTheControlsAlone) {
  BossArena fight(EBoss::Heroic_Mech);
  fight.boss.As<Boss_HeroicMech>()->isBoss = false;
  fight.Act([](Input& input) { input.SetKey(Key::Right, true); });
  fight.Kill();
  const float x = fight.player->GetPosition().x;
  fight.Wait(3);
  EXPECT_TRUE(fight.boss->IsDead());
  EXPECT_TRUE(IsGameRunning());
  EXPECT_GT(fight.player->GetPosition().x, x + 3);
}

}  // namespace
}  // namespace game
