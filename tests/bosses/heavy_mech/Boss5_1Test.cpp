/*
 * Checks the weights that HeavyMechOdds gives the attacks, and then the mech itself in a
 * BossArena. Most of the fights run it as a remote copy: IsRemoteBoss is set, and FollowState
 * hands it a state together with the player's actorNumber, so the test sets the timing instead of
 * the mech's own choice. Heal() serves as the hit detector, as its result is read as whether the
 * player had lost health.
 */
#include "bosses/heavy_mech/Boss5_1.h"

#include <gtest/gtest.h>

#include "bosses/heavy_mech/HeavyMechOdds.h"
#include "bosses/heavy_mech/SkillBoss5_1.h"
#include "engine/skeleton/Skeleton.h"
#include "player/PlayerMovement.h"
#include "player/PlayerSkill.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

TEST(Boss5_1Test, OnABoundTheTargetIsNearAndTheMiddleFar) {
  struct Case {
    HeavyMechOdds::Mood mood;
    float toTarget, toMiddle;
    std::array<int, 7> weights;
  };
  // The whole array is compared, so a weight in the wrong slot fails too. Standing 4 away in kCalm
  // gives the first attack 7, standing at 0 gives it none.
  constexpr Case kCases[] = {
      {HeavyMechOdds::kCalm, 4, 0, {7, 9, 0, 0, 2, 0, 0}},
      {HeavyMechOdds::kCalm, 0, 0, {0, 9, 0, 0, 1, 0, 0}},
      {HeavyMechOdds::kCalmAfterAttack, 5, 4, {5, 5, 0, 0, 2, 2, 0}},
      {HeavyMechOdds::kRage, 2.5f, 9, {0, 4, 0, 4, 0, 0, 0}},
      {HeavyMechOdds::kRageAfterAttack, 3, 3.9f, {0, 6, 0, 6, 2, 0, 2}},
      {HeavyMechOdds::kSpent, 3, 3, {0, 0, 0, 0, 1, 0, 0}},
  };
  for (const Case& c : kCases)
    EXPECT_EQ(HeavyMechOdds::For(c.mood, c.toTarget, c.toMiddle).weights, c.weights) << c.mood;
}

TEST(Boss5_1Test, ARemoteCopyWaitsForItsStatesUntilItTakesOver) {
  BossArena fight(EBoss::Heavy_Mech);
  const Ref<Boss5_1> mech = fight.boss.As<Boss5_1>();
  fight.player->isBatTu = true;
  mech->IsRemoteBoss = true;
  // Five seconds without an order: the copy may not leave Begin by itself.
  fight.Wait(5);
  EXPECT_EQ(mech->state(), Boss5_1::EState::Begin);

  // One order takes it out of Begin, and it then stays in IDLE for five seconds, since it picks no
  // next state itself.
  mech->FollowState(static_cast<int>(Boss5_1::EState::IDLE), fight.player->actorNumber);
  fight.Wait(5);
  EXPECT_EQ(mech->state(), Boss5_1::EState::IDLE);
  EXPECT_EQ(Game().ListEnemy.size(), 1u);

  mech->IsRemoteBoss = false;
  fight.Wait(0.1f);
  EXPECT_NE(mech->state(), Boss5_1::EState::IDLE);
}

TEST(Boss5_1Test, AThrownFistHitsThoughTheNextOrderOvertakesIt) {
  for (const Boss5_1::EState next : {Boss5_1::EState::IDLE, Boss5_1::EState::ATTACK_3}) {
    BossArena fight(EBoss::Heavy_Mech);
    const Ref<Boss5_1> mech = fight.boss.As<Boss5_1>();
    // The entrance has to be over first, as a remote copy would wait in Begin.
    ASSERT_TRUE(fight.WaitUntil([&] { return mech->state() != Boss5_1::EState::Begin; }));
    mech->IsRemoteBoss = true;
    const auto order = [&](Boss5_1::EState state) {
      mech->FollowState(static_cast<int>(state), fight.player->actorNumber);
    };
    const auto isHitWithin = [&](float seconds) {
      return fight.WaitUntil([&] { return fight.Heal(); }, seconds);
    };
    order(Boss5_1::EState::ATTACK_3);
    // The next order comes 1.4 s into the attack, while the fist is on its way.
    fight.Wait(1.4f);
    order(next);
    // Drops any loss so far, so that only a hit after the new order counts.
    fight.Heal();
    EXPECT_TRUE(isHitWithin(0.9f));
    EXPECT_EQ(isHitWithin(2), next == Boss5_1::EState::ATTACK_3);  // by the second throw
  }
}

TEST(Boss5_1Test, AFlyingFistKeepsItsLookWhenTheMechTurnsRound) {
  BossArena fight(EBoss::Heavy_Mech);
  const Ref<Boss5_1> mech = fight.boss.As<Boss5_1>();
  ASSERT_TRUE(fight.WaitUntil([&] { return mech->state() != Boss5_1::EState::Begin; }));
  fight.player->isBatTu = true;
  mech->IsRemoteBoss = true;
  mech->FollowState(static_cast<int>(Boss5_1::EState::ATTACK_3), fight.player->actorNumber);
  fight.Wait(1.2f);
  const SceneObject& fist = mech->boxingBoss->object();
  // Carries the fist's own x axis through its pose, so both a rotation and a flip of that axis
  // would show.
  const auto look = [&fist] { return fist.pose().Direction({1, 0}); };
  const Vec2 before = look();
  const float facing = mech->Facing();
  // Puts the player 3 units behind the mech: with a facing of 1 he lands at its x - 3, so it has
  // to turn to face him.
  fight.player->_PlayerMovement->PlaceAt(mech->GetPosition() - Vec2{3 * facing, 0});
  mech->FollowState(static_cast<int>(Boss5_1::EState::IDLE), fight.player->actorNumber);
  fight.Wait(0.1f);
  EXPECT_EQ(mech->Facing(), -facing);
  EXPECT_NEAR(Distance(look(), before), 0, 0.01f);
}

TEST(Boss5_1Test, OneWhoDucksIsMissedByTheLaser) {
  for (const bool ducks : {false, true}) {
    BossArena fight(EBoss::Heavy_Mech);
    fight.Act([ducks](Input& input) { input.SetKey(Key::Down, ducks); });
    const Ref<Boss5_1> mech = fight.boss.As<Boss5_1>();
    ASSERT_TRUE(fight.WaitUntil([&] { return mech->state() == Boss5_1::EState::ATTACK; }));
    fight.Wait(0.6f);
    EXPECT_EQ(fight.Heal(), !ducks);
  }
}

TEST(Boss5_1Test, OneWhoVanishesAsItHitsHimIsSeenThrough) {
  BossArena fight(EBoss::Heavy_Mech);
  ASSERT_TRUE(fight.WaitUntil([&] { return fight.Heal(); }));
  fight.player->_PlayerSkill->OnInvisible(/*duration=*/3);
  // One second is well within the 3 s of invisibility, so whatever the hit does to his colour may
  // not bring back his alpha.
  fight.Wait(1);
  EXPECT_LT(fight.player->skeletonAnimation->color.a, 0.5f);
}

}  // namespace
}  // namespace game
