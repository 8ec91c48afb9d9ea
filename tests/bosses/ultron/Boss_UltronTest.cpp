/*
 * Lets the boss run through its cycle of attacks and checks the order, the rage, the stones, the
 * ships and the fall at its end. UltronFight builds on BossArena and adds waits by state, and the
 * tests use these to step in at a known point of the cycle. NextStates records the states as they
 * change and leaves out Idle.
 */
#include "bosses/ultron/Boss_Ultron.h"

#include <gtest/gtest.h>

#include "bosses/ultron/SkyStone.h"
#include "enemies/roster/aircraft/SpaceShip.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

using enum Boss_Ultron::EState;

struct UltronFight : BossArena {
  explicit UltronFight(GameMode::Mode mode = GameMode::NORMAL) : BossArena(EBoss::Ultron, mode) {
    player->isBatTu = true;
  }
  Boss_Ultron::EState state() const { return boss.As<Boss_Ultron>()->state(); }
  bool WaitFor(Boss_Ultron::EState wanted) {
    return WaitUntil([&] { return state() == wanted; }, 60);
  }
  // Without its pauses.
  std::vector<Boss_Ultron::EState> NextStates(size_t count) {
    std::vector<Boss_Ultron::EState> states;
    while (states.size() < count) {
      const Boss_Ultron::EState last = state();
      // If nothing changes in time, the list stays short and the comparison fails, instead of the
      // loop running forever.
      if (!WaitUntil([&] { return state() != last; })) break;
      if (state() != Idle) states.push_back(state());
    }
    return states;
  }
  size_t Stones() { return world().FindAll<SkyStone>().size(); }
};

TEST(Boss_UltronTest, KeepsItsOrderAndIsEnragedOnce) {
  UltronFight fight;
  // The cycle has eight steps; the ninth state shows that it starts over with Attack_4.
  EXPECT_EQ(fight.NextStates(9),
            (std::vector{Attack_4, Attack_5, Attack_3_1, Attack_3_2, Attack_3_3, Attack_Pow,
                         Attack_2, Attack_1, Attack_4}));
  const float damage = fight.boss->cacheEnemy->Damage;
  fight.WoundTo(0.59f);
  // After the three Weakly states it goes on from Attack_Pow, and no second Weakly_1 follows
  // although its health is still low.
  EXPECT_EQ(fight.NextStates(7),
            (std::vector{Weakly_1, Weakly_2, Weakly_3, Attack_Pow, Attack_2, Attack_1, Attack_4}));
  // Raised just once; a second time would make it 1.5625 times the damage.
  EXPECT_FLOAT_EQ(fight.boss->cacheEnemy->Damage, damage * 1.25f);
}

TEST(Boss_UltronTest, CannotBeShotWhileItRises) {
  UltronFight fight;
  fight.Act([](Input& input) { input.SetKey(Key::X, true); });
  ASSERT_TRUE(fight.WaitFor(Attack_4));
  EXPECT_EQ(fight.boss->HP, fight.boss->MaxHP());
  // The same held key now has to cost it health, which shows that the full health before was not
  // for want of shots.
  fight.Wait(2);
  EXPECT_LT(fight.boss->HP, fight.boss->MaxHP());
}

TEST(Boss_UltronTest, StonesComeByDifficultyAndLieUntilTheBlast) {
  for (const GameMode::Mode mode : {GameMode::NORMAL, GameMode::SUPER_HARD}) {
    UltronFight fight(mode);
    ASSERT_TRUE(fight.WaitFor(Attack_2));
    // The value of the mode is part of the count, so a harder fight has more stones. One more has
    // come by Attack_1, and by Attack_4 they are all gone.
    EXPECT_EQ(fight.Stones(), mode + 2u);
    ASSERT_TRUE(fight.WaitFor(Attack_1));
    EXPECT_EQ(fight.Stones(), mode + 3u);
    ASSERT_TRUE(fight.WaitFor(Attack_4));
    EXPECT_EQ(fight.Stones(), 0u);
  }
}

TEST(Boss_UltronTest, ARemoteCopyOnlyFollowsAndDropsNoStonesOfItsOwn) {
  UltronFight fight;
  fight.boss->IsRemoteBoss = true;
  fight.boss->FollowState(static_cast<int>(Attack_Pow), 0);
  // Two numbers out of range and Die must all be ignored, so that Attack_Pow stays the last order
  // in force.
  for (const int nonsense : {-1, 17, static_cast<int>(Die)}) fight.boss->FollowState(nonsense, 0);
  fight.Wait(8);
  EXPECT_EQ(fight.state(), Attack_Pow);
  EXPECT_EQ(fight.Stones(), 0u);
}

TEST(Boss_UltronTest, InALevelItCallsTwoShipsWhichAreAsStrongAsItAndFallWithIt) {
  UltronFight fight;
  GameMode::Instance().modePlay = GameMode::Campaign;
  const auto ships = [&] { return fight.world().FindAll<SpaceShip>(); };
  ASSERT_TRUE(fight.WaitUntil([&] { return ships().size() == 1; }));
  // Doubled after the first ship has come, so only the second one carries it: damages of d and 2d.
  fight.boss->damageFactor *= 2;
  fight.Wait(25);
  ASSERT_EQ(ships().size(), 2u);
  // Sorts the two, as the order in which FindAll gives them is not relied on. With a list, minmax
  // returns values and not references, so nothing is left dangling.
  const auto [weak, strong] =
      std::minmax({ships()[0]->cacheEnemy->Damage, ships()[1]->cacheEnemy->Damage});
  // Two zeros would also pass the comparison below.
  EXPECT_GT(weak, 0);
  EXPECT_FLOAT_EQ(strong, 2 * weak);

  fight.Kill();
  EXPECT_TRUE(ships().empty());
}

TEST(Boss_UltronTest, KilledAmidItsRocketsItStillFallsAndSinks) {
  UltronFight fight;
  ASSERT_TRUE(fight.WaitFor(Attack_3_2));
  // Lets the rockets get under way before the blow that takes exactly the health left.
  fight.Wait(0.3f);
  fight.boss->AddHealthPoint(-fight.boss->HP, EWeapon::NONE);
  ASSERT_TRUE(fight.WaitFor(Die_1));
  fight.Wait(3.1f);
  EXPECT_LT(fight.boss->GetPosition().y, -15);
}

}  // namespace
}  // namespace game
