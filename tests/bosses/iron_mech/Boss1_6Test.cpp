/*
 * Walks through the boss's states with the static Successor, which needs no fight, and then
 * watches a real slam in a BossArena, where the warning must stay for as long as the fist's
 * collider is switched on.
 */
#include "bosses/iron_mech/Boss1_6.h"

#include <gtest/gtest.h>

#include <vector>

#include "bosses/parts/HandBoss1_6.h"
#include "engine/physics/Collider.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

TEST(Boss1_6Test, ItsRoundGrowsAsItsHealthGoesDown) {
  using enum Boss1_6::E_State;
  using Round = std::vector<Boss1_6::E_State>;
  const std::pair<float, Round> cases[] = {
      {1, {Fire_1, Laser1, Dam}},
      {5.0f / 7, {Fire_1, Dam_quet, Om, Laser1, Dam}},
      {3.0f / 7, {Fire_1, Dam_quet, Laser1, Om, BongDuoi_1, Dam}},
  };
  for (const auto& [health, wanted] : cases) {
    // Dam closes each round, so the walk starts from it: at full health it gives Fire_1, then
    // Laser1, then Dam again.
    Round round{Boss1_6::Successor(Dam, health)};
    while (round.size() < wanted.size()) round.push_back(Boss1_6::Successor(round.back(), health));
    EXPECT_EQ(round, wanted) << health;
  }
}

TEST(Boss1_6Test, TheMarksOfASlamStayUntilTheFistsHurtNoMore) {
  BossArena fight(EBoss::Iron_Mech);
  const Ref<Boss1_6> mech = fight.boss.As<Boss1_6>();
  fight.player->isBatTu = true;
  const auto hurts = [&] { return mech->handsBoss[0]->col->isSwitchedOn(); };
  ASSERT_TRUE(fight.WaitUntil([&] { return mech->state() == Boss1_6::E_State::Dam && hurts(); }));
  int frames = 0;
  while (hurts()) {
    EXPECT_TRUE(mech->objWarning[0]->isActive()) << frames;
    fight.Wait(kFrameTime);
    ++frames;
  }
  // Shows that the loop really watched a slam and did not end after a frame or two.
  EXPECT_GT(frames, 5);
}

}  // namespace
}  // namespace game
