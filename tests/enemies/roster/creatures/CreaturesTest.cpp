/*
 * Sets single creatures against the soldier on a proving ground and follows each to its end: how
 * it reaches him, what stops it, and what its going does to the counts. The tests tell three
 * tallies apart: CountEnemyDie, TotalEnemyKilled and EnemiesLeft. Most creatures come through
 * Spawn by their type; those a boss calls up are made by EnemyManager and partly need an Init of
 * their own, and wolves are placed as scenes.
 */
#include <gtest/gtest.h>

#include "core/data/LayerInt.h"
#include "core/data/LevelZone.h"
#include "enemies/EnemyManager.h"
#include "enemies/roster/creatures/ChoSoi.h"
#include "enemies/roster/creatures/EnemySau.h"
#include "enemies/roster/creatures/NhenNhay.h"
#include "enemies/roster/creatures/NhenNho.h"
#include "enemies/roster/creatures/ZoneChoSoi.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "tools/ProvingGround.h"

namespace game {
namespace {

class CreaturesTest : public testing::Test {
 protected:
  BaseEnemy& Spawn(ETypeEnemy type, float x) {
    return ground.Spawn(EnemyKinds()[FindEnemyKind(static_cast<int>(type))], x);
  }
  // The marker is a trigger, so it can be noticed without standing in anyone's way. It sits half a
  // unit above the floor, at the height of those who walk there.
  void MarkPit(float x) {
    SceneObject& marker = ground.world().Create("Marker");
    marker.tag = "Found_Gulf";
    marker.SetLayer(ground.world().layers.Find("chanenemy"));
    marker.SetPosition({x, ground.kFloor + 0.5f});
    marker.Add<BoxCollider>().isTrigger = true;
  }
  bool FightUntilGone(const BaseEnemy& enemy, float seconds = 10) {
    return ground.Fight(seconds, [&] { return !enemy.isActive(); });
  }
  // Taking exactly the health that is left brings any creature to zero, whatever its strength.
  static void Kill(BaseEnemy& enemy) { enemy.AddHealthPoint(-enemy.HP, EWeapon::EXCEPTION); }
  static GameManager& game() { return Game(); }

  ProvingGround ground;
};

TEST_F(CreaturesTest, WhatABossCallsUpFightsAndIsWorthNothing) {
  int hidden = 0;
  NhenNhay& jumper = EnemyManager::Instance()->CreateNhenNhay();
  jumper.Init(
      10, 2, 50, false, {2, 0}, [&](NhenNhay&) { ++hidden; }, /*useByBoss=*/true);
  EnemySau& worm = EnemyManager::Instance()->CreateSau();
  worm.Init(
      50, 2, 10, {4, ground.kFloor}, [&](EnemySau&) { ++hidden; }, /*useByBoss=*/true);
  NhenNho& runner = EnemyManager::Instance()->CreateMiniSpider(10, 50, 2.2f, {3, ground.kFloor});
  EXPECT_EQ(game().ListEnemy.size(), 3);
  EXPECT_TRUE(ground.FightUntilHurt(10));
  for (BaseEnemy* enemy : std::array<BaseEnemy*, 3>{&jumper, &worm, &runner}) Kill(*enemy);
  // Only the worm is waited for, but by then the list must be empty and both callbacks must have
  // run. The small spider is given none, hence 2 and not 3.
  ASSERT_TRUE(FightUntilGone(worm));
  EXPECT_EQ(hidden, 2);
  EXPECT_EQ(game().CountEnemyDie, 0);
  EXPECT_TRUE(game().ListEnemy.empty());
}

TEST_F(CreaturesTest, ASpiderThatBlowsItselfUpIsPaidForAndCountedOff) {
  const int left = ground.EnemiesLeft();
  ASSERT_TRUE(FightUntilGone(Spawn(ETypeEnemy::NHEN_NHAY, 1)));
  // Nobody shoots here, so the harm done and the kill credited below both come from the spider's
  // own blast.
  EXPECT_GT(ground.damageTaken, 0);
  EXPECT_EQ(game().CountEnemyDie, 1);
  EXPECT_EQ(game().TotalEnemyKilled, 1);
  EXPECT_EQ(ground.EnemiesLeft(), left - 1);
}

TEST_F(CreaturesTest, ASmallSpiderJustOutOfReachStillGetsHim) {
  EnemyManager::Instance()->CreateMiniSpider(10, 100, 3, ground.kStand + Vec2{1.8f, 0});
  EXPECT_TRUE(ground.FightUntilHurt(5));
}

TEST_F(CreaturesTest, ASmallSpiderDoesNotWalkIntoACliff) {
  ground.world().Build([&] {
    SceneObject& cliff = ground.world().Create("Cliff");
    cliff.SetLayer(LayerInt::GROUND);
    cliff.SetPosition({1, 0});
    cliff.Add<BoxCollider>().size = {1, 12};
  });
  const BaseEnemy& spider = Spawn(ETypeEnemy::MINI_SPIDER, 4);
  // The cliff is 1 wide around x = 1, so its right face is at 1.5. A spider coming from 4 must not
  // get past that.
  EXPECT_FALSE(ground.Fight(6, [&] { return spider.GetPosition().x < 1.5f; }));
}

TEST_F(CreaturesTest, ASmallSpiderHatchesOnTheFloorAndSinksWhereThereIsNone) {
  // The record puts the spider three units below the floor. Its height is checked before any time
  // has passed, so it must be corrected as it is made; the second one starts two units too high
  // and is given a second to come down.
  const auto record = ReadEnemyLine(Text("MINI_SPIDER 30 ", ground.kFloor - 3), 0).front();
  const Ref<BaseEnemy> hatched = EnemyManager::Instance()->CreateNewEnemy(
      std::make_shared<EnemyDataInfo>(record), /*isParachuter=*/false);
  EXPECT_EQ(hatched->GetPosition().y, ground.kFloor);
  const NhenNho& high =
      EnemyManager::Instance()->CreateMiniSpider(10, 100, 3, {3, ground.kFloor + 2});
  EXPECT_TRUE(ground.Fight(1, [&] { return high.GetPosition().y == ground.kFloor; }));
}

TEST_F(CreaturesTest, AWormThatIsNeverSeenLeavesAndIsCountedOff) {
  const int left = ground.EnemiesLeft();
  ASSERT_TRUE(FightUntilGone(Spawn(ETypeEnemy::SAU, 30), 5.5f));
  EXPECT_EQ(ground.EnemiesLeft(), left - 1);
}

TEST_F(CreaturesTest, ADyingWormBitesNoMore) {
  BaseEnemy& worm = Spawn(ETypeEnemy::SAU, 2);
  ASSERT_TRUE(ground.FightUntilHurt(5));
  Kill(worm);
  // The bite before the kill shows that the worm was in reach, so quiet afterwards is due to its
  // death.
  EXPECT_FALSE(ground.FightUntilHurt(2));
  EXPECT_LT(worm.object().Find<Skeleton>()->color.a, 0.1f) << "it was gone at once";
}

TEST_F(CreaturesTest, AtAPitTheBeetleJumpsAndTheRatBlowsUp) {
  MarkPit(3);
  ASSERT_TRUE(FightUntilGone(Spawn(ETypeEnemy::ROCKET_MOUSE, 5)));
  // The pit at 3 lies in the way of both, who start at 5. The rat ends there without harming the
  // soldier, while the beetle has to rise 1.5 above the floor and still reach him.
  EXPECT_EQ(ground.damageTaken, 0);
  const BaseEnemy& beetle = Spawn(ETypeEnemy::BUG_BOMB, 5);
  EXPECT_TRUE(ground.Fight(3, [&] { return beetle.GetPosition().y > ground.kFloor + 1.5f; }));
  EXPECT_TRUE(ground.FightUntilHurt(6));
}

TEST_F(CreaturesTest, AZoneHoldsTheViewUntilItsLastWolfIsDead) {
  ZoneChoSoi& zone = *ground.Place("GameObject/Enemies/ZoneChoSoi", 10).Find<ZoneChoSoi>();
  zone.choSois.push_back(ground.Place("GameObject/Enemies/ChoSoi", 12).Find<ChoSoi>());
  ChoSoi &first = *zone.choSois[0], &second = *zone.choSois[1];
  ground.Fight(0.3f);
  // Both wolves wait until the soldier comes near; his move to x = 2 wakes them together.
  EXPECT_FALSE(second.isInit);
  ground.soldier().object().SetPosition({2, ground.kFloor});
  ground.Fight(0.2f);
  ASSERT_TRUE(first.isInit && second.isInit);

  const auto holdsAfterDeathOf = [&](ChoSoi& wolf) {
    Kill(wolf);
    ground.Fight(6, [&] { return !wolf.isActive(); });
    // While the zone holds the view, the camera's right limit is 19. It must still be so after the
    // first death and no longer after the second.
    return LevelCamera().RightCamera() == 19;
  };
  EXPECT_TRUE(holdsAfterDeathOf(first));
  EXPECT_FALSE(holdsAfterDeathOf(second));
}

TEST_F(CreaturesTest, AWolfFliesIntoARageOnce) {
  ChoSoi& wolf = *ground.Place("GameObject/Enemies/ChoSoi", 3).Find<ChoSoi>();
  ASSERT_TRUE(ground.FightUntilHurt(10));
  EXPECT_EQ(wolf.object().localScale().x, 1);
  wolf.AddHealthPoint(-wolf.HP * 0.6f, EWeapon::EXCEPTION);
  // Losing 60 percent of his health sets him off, and fifteen seconds leave room for a second
  // rage. Growing twice by the same factor would give 1.44 instead of 1.2.
  ground.Fight(15);
  EXPECT_FLOAT_EQ(wolf.object().localScale().x, 1.2f);
}

}  // namespace

}  // namespace game
