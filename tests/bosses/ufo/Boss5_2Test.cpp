/*
 * Takes the ufo through its states and breaks its units one by one, to check how its health is
 * shared out, which ships it sends, how its bolts are announced and what its beam does to the
 * player. The fixture gives each test a fight of its own; WaitFor keeps the player healed on the
 * way to a state, and Destroy strikes a single unit.
 */
#include "bosses/ufo/Boss5_2.h"

#include <gtest/gtest.h>

#include "AllComponents.h"
#include "bosses/ufo/MiniBoss5_2.h"
#include "level/InLevel.h"
#include "player/PlayerMovement.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

using EState = Boss5_2::EState;

struct Boss5_2Test : testing::Test {
  static void SetUpTestSuite() { AddAllComponents(); }

  void WaitFor(EState state) {
    // A failed ASSERT leaves only this helper, so the test itself goes on after it.
    ASSERT_TRUE(fight.WaitUntil([&] { return fight.Heal(), ufo.state() == state; }, 30));
  }
  // The blow is as large as the health of the whole ufo, so only the unit's own limit can keep the
  // loss small.
  void Destroy(int unit) { ufo.listBoxUnit[unit]->AddHealthPoint(-ufo.MaxHP(), EWeapon::NONE); }

  BossArena fight{EBoss::U_F_O};
  // Refers into fight, so it must stay declared after it: members are set up in the order of their
  // declaration.
  Boss5_2& ufo = *fight.boss.As<Boss5_2>();
};

TEST_F(Boss5_2Test, AUnitTakesNothingBeforeTheArrivalAndNoMoreThanItsShareAfterIt) {
  Destroy(0);
  EXPECT_EQ(ufo.HP, ufo.MaxHP());
  WaitFor(EState::Set);
  Destroy(0);
  // The second blow on a broken unit must take nothing more: one unit of eight is gone, so 7/8 of
  // the health and seven targets are left.
  Destroy(0);
  EXPECT_FLOAT_EQ(ufo.HP, ufo.MaxHP() * 7 / 8);
  EXPECT_EQ(Game().ListEnemy.size(), 7u);
}

TEST_F(Boss5_2Test, TheThirdLossMakesItsWaveFourShipsAsStrongAsTheLastOfTheirTable) {
  WaitFor(EState::Set);
  for (const int unit : {1, 4, 7}) Destroy(unit);
  WaitFor(EState::Idle);
  const auto ships = fight.world().FindAll<MiniBoss5_2>();
  ASSERT_EQ(ships.size(), 4u);
  // The ships take the last row of their table, with health and damage multiplied by the
  // difficulty.
  const EVL& row = ships[0]->data->datas.back();
  EXPECT_FLOAT_EQ(ships[0]->HP, row.hp * GameMode::GetMode());
  EXPECT_FLOAT_EQ(ships[0]->cacheEnemy->Damage, row.damage * GameMode::GetMode());
}

TEST_F(Boss5_2Test, EachBoltIsMarkedWhileThereIsTimeToStepAside) {
  constexpr float kTimeToStepAside = 0.5f;  // s
  std::array<float, Boss5_2::kUnits> markedFor{};
  int frames = 0;
  const auto watchVolleys = [&] {
    fight.Heal();
    for (int unit = 0; unit < Boss5_2::kUnits; ++unit) {
      const bool strikes = ufo.listSet[unit]->object().isActive();
      const bool isMarked = ufo.skeletonAnimations[unit]->object().Child("Omen")->isActive();
      // The time adds up while the omen or the bolt shows, and falls back to 0 when neither does.
      // An omen of 0.6 s thus leaves a little over 0.6 when its bolt begins, which is enough. This
      // counts on one check a frame.
      markedFor[unit] = strikes || isMarked ? markedFor[unit] + kFrameTime : 0;
      if (!strikes) continue;
      ++frames;
      EXPECT_GT(markedFor[unit], kTimeToStepAside) << unit;
    }
    return ufo.state() == EState::Mini;
  };
  ASSERT_TRUE(fight.WaitUntil(watchVolleys, 30));
  // The volleys are watched again with three units fewer.
  for (const int unit : {1, 2, 5}) Destroy(unit);
  WaitFor(EState::Idle);
  ASSERT_TRUE(fight.WaitUntil(watchVolleys, 30));
  // Makes sure that bolts were seen at all. Two units striking in the same frame count as two.
  EXPECT_GT(frames, 100);
}

TEST_F(Boss5_2Test, ItsBeamLiftsThePlayerAndItsDeathLetsHimGo) {
  WaitFor(EState::Hut);
  fight.world().input.SetKey(Key::Right, true);
  ASSERT_TRUE(fight.WaitUntil([&] { return fight.Heal(), fight.player->IsHelpless(); }, 4));
  // His height as the beam takes hold, from which the lift is measured.
  const float ground = fight.player->GetPosition().y;
  fight.Wait(1);
  EXPECT_GT(fight.player->GetPosition().y, ground + 0.5f);
  // The ufo has no health beyond that of its units, so losing them all kills it.
  for (int unit = 0; unit < Boss5_2::kUnits; ++unit) Destroy(unit);
  EXPECT_TRUE(ufo.IsDead());
  EXPECT_FALSE(fight.player->IsHelpless());
}

TEST_F(Boss5_2Test, ItsBeamStrikesAsWideAsItShines) {
  constexpr float kTouchesLight = 1.7f;  // units from its middle
  WaitFor(EState::Idle);
  // He is put there during Idle, so that he already stands at the rim of the light when the beam
  // comes.
  LocalSoldier()._PlayerMovement->PlaceAt(
      {ufo.posBegin.x + kTouchesLight, fight.player->GetPosition().y});
  WaitFor(EState::Hut);
  EXPECT_TRUE(fight.WaitUntil([&] { return fight.player->IsHelpless(); }, 3));
}

}  // namespace
}  // namespace game
