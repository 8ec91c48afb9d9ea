// What single machines do beyond that which holds for every enemy.
#include <gmock/gmock.h>

#include <algorithm>

#include "bosses/frame/Omen.h"
#include "enemies/BaseEnemy.h"
#include "enemies/EnemyManager.h"
#include "enemies/roster/projectiles/BombAirplane.h"
#include "enemies/roster/structures/Gate.h"
#include "engine/physics/Collider.h"
#include "engine/skeleton/Skeleton.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "level/camera/CameraController.h"
#include "level/gates/GateCampaign.h"
#include "level/gates/StartGateCampaign.h"
#include "player/PlayerMain.h"
#include "progression/quests/Mission.h"
#include "tools/ProvingGround.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using testing::ElementsAre;

// Time passes through ground.Fight, which stops as soon as its condition holds and returns true,
// or returns false when the seconds run out. EXPECT_FALSE around it therefore means that the thing
// did not happen in that time.
class MachinesTest : public testing::Test {
 protected:
  static GameManager& game() { return Game(); }

  // The name has to be one that AllEnemyKinds lists, because the result of the search is used
  // directly.
  BaseEnemy& Spawn(std::string_view name, float x = 3, bool moves = true) {
    const std::vector<EnemyKind> kinds = AllEnemyKinds();
    return ground.Spawn(*std::ranges::find(kinds, name, &EnemyKind::name), x, moves);
  }
  // One health point is left so that a single real bullet, made right at the enemy's origin, is
  // enough. A failed ASSERT here ends only this helper, not the test that called it.
  void ShootDown(BaseEnemy& enemy) {
    enemy.HP = 1;
    game().bulletManager->CreateM4A1(ground.soldier(), enemy.Origin(), {1, 0}, true);
    ASSERT_TRUE(ground.Fight(0.2f, [&] { return enemy.HP <= 0; }));
  }
  // The first attacks by the names of their clips; repeats count once.
  std::vector<std::string> Attacks(BaseEnemy& enemy, size_t count) {
    std::vector<std::string> clips;
    Skeleton& skeleton = *enemy.object().FindInChildren<Skeleton>();
    skeleton.clipStarted.Add(enemy, [&](TrackEntry& entry) {
      const bool isNew = clips.empty() || clips.back() != entry.name();
      // Finding "ttack" at index 1 accepts both "Attack2" and "attack-1". A clip is compared with
      // the last one recorded, so it may appear again once another attack has come between.
      if (isNew && entry.name().find("ttack") == 1) clips.push_back(entry.name());
    });
    ground.Fight(90, [&] { return clips.size() == count; });
    // The listener writes into the local list, so it has to go before this method returns.
    skeleton.clipStarted.Remove(&enemy);
    return clips;
  }

  ProvingGround ground;
};

TEST_F(MachinesTest, WeaponsTakeTurns) {
  EXPECT_THAT(Attacks(Spawn("Tank_2"), 3), ElementsAre("Attack2", "Attack", "Attack2"));
  ground.Clear();
  EXPECT_THAT(Attacks(Spawn("UAV"), 3), ElementsAre("attack-1", "attack-2", "attack-1"));
  ground.Clear();
  // Five are asked for because its round has four attacks; the fifth shows that it starts over
  // with "attack-1".
  EXPECT_THAT(Attacks(Spawn("SpaceShip"), 5),
              ElementsAre("attack-1", "attack", "attack-3", "attack-2", "attack-1"));
}

TEST_F(MachinesTest, FlameAndLaserHurtAndEndWithTheirOwner) {
  for (const auto& [kind, weapon] : {std::pair{"Tank_3", "Flame"}, {"SpaceShip", "Hull/Laser"}}) {
    SCOPED_TRACE(kind);
    ground.Clear();
    BaseEnemy& enemy = Spawn(kind, 1.5f, /*moves=*/false);
    const SceneObject& box = *enemy.object().Child(weapon);
    ASSERT_TRUE(ground.Fight(90, [&] { return box.isActive(); }));
    // Shots already in flight are taken away, so that the harm awaited next comes from the flame
    // or laser itself.
    for (const Ref<Projectile>& shot : ground.world().FindAll<Projectile>())
      shot->object().Switch(false);
    EXPECT_TRUE(ground.FightUntilHurt(1.3f));
    // The weapon must still be on at this point, or finding it off after the owner's death would
    // prove nothing.
    ASSERT_TRUE(box.isActive());
    ShootDown(enemy);
    EXPECT_FALSE(box.isActive());
  }
}

TEST_F(MachinesTest, WhatDrivesInStopsWhereItCanBeHit) {
  const CameraController& camera = LevelCamera();
  for (const char* kind : {"BeSung", "BeSung2", "Tank_3"}) {
    ground.Clear();
    // The soldier stands 4 units inside the left edge and the machine starts 3 units outside it,
    // so it has to drive into view by itself.
    ground.soldier().object().SetPosition({camera.viewPos.minX + 4, ground.kFloor});
    const BaseEnemy& enemy = Spawn(kind, camera.viewPos.minX - 3);
    ground.Fight(12);
    EXPECT_GT(enemy.GetPosition().x, camera.viewPos.minX) << kind;
  }
}

TEST_F(MachinesTest, TheyStandAlsoWhileTheirFeetAreBelowTheView) {
  // The lower edge of the view is raised 0.3 above the floor, which leaves the feet of anything
  // standing there out of sight.
  LevelCamera().SetBoundaries({.top = 20, .bottom = ground.kFloor + 0.3f});
  for (const char* kind : {"BeSung", "BeSung2", "Tank_3"}) {
    ground.Clear();
    ground.soldier().object().SetPosition({-2, ground.kFloor});
    const BaseEnemy& enemy = Spawn(kind, 2.5f);
    ground.Fight(6);
    // Six seconds are given for taking up a place. From then on the position must stay exactly the
    // same for twelve more, so even slight creeping fails.
    const float x = enemy.GetPosition().x;
    ground.Fight(12);
    EXPECT_EQ(enemy.GetPosition().x, x) << kind;
  }
}

TEST_F(MachinesTest, TheLaserIsMarkedWhereItWillStrike) {
  for (const float x : {-3.0f, 3.0f}) {
    SCOPED_TRACE(x);
    ground.Clear();
    BaseEnemy& ship = Spawn("SpaceShip", x);
    const SceneObject& mark = *ship.object().Child("Hull/Nose/Omen");
    const SceneObject& laser = *ship.object().Child("Hull/Laser");
    ASSERT_TRUE(ground.Fight(90, [&] { return mark.isActive(); }));
    // The mark is shown for at least 0.8 seconds before the laser, which must then follow within
    // another 0.2.
    EXPECT_FALSE(ground.Fight(0.8f, [&] { return laser.isActive(); }));
    // The area is copied while only the mark is up, so the laser is held against what was
    // announced beforehand.
    const Rect marked = mark.Find<Omen>()->Area();
    ASSERT_TRUE(ground.Fight(0.2f, [&] { return laser.isActive(); }));
    EXPECT_TRUE(marked.Contains(laser.Find<Collider>()->bounds().Center()));
    ShootDown(ship);
    EXPECT_FALSE(mark.isActive());
  }
}

TEST_F(MachinesTest, TheBomberDropsItsWholeRowAndCountsOnceWhenItLeaves) {
  const int left = ground.EnemiesLeft();
  const int paid = game().CountEnemyDie;
  const BaseEnemy& bomber = Spawn("Bomber", 7);
  int bombs = 0;
  ASSERT_TRUE(ground.Fight(10, [&] {
    // A bomb is found again in every step of its fall, but adds one only while its angle is within
    // 0.01 of -90. Once it has turned further it adds nothing, so five bombs give 5.
    for (const Ref<BombAirplane>& bomb : ground.world().FindAll<BombAirplane>())
      bombs += std::abs(DeltaAngle(bomb->object().rotation(), -90)) < 0.01f;  // just dropped
    return !bomber.object().isActive();
  }));
  EXPECT_EQ(bombs, 5);
  EXPECT_EQ(ground.EnemiesLeft(), left - 1);
  EXPECT_EQ(game().CountEnemyDie, paid + 1);
}

TEST_F(MachinesTest, AnUnarmedBoatDoesNotHoldTheCheckpoint) {
  const int left = ground.EnemiesLeft();
  ground.Spawn({ETypeEnemy::THUYEN_2, "EnemyThuyen"});
  EXPECT_FALSE(ground.FightUntilHurt(8));
  EXPECT_EQ(ground.EnemiesLeft(), left - 1);
}

TEST_F(MachinesTest, TheTruckUnloadsAsItsSoldiersGoAndThenLeaves) {
  const int left = ground.EnemiesLeft();
  const BaseEnemy& truck = Spawn("EnemyTrack");
  ground.Fight(15);
  // The range allows for a soldier more or less at that moment. However many are out, the count of
  // enemies left is only one above where it began.
  EXPECT_THAT(game().ListEnemy.size(), testing::AnyOf(4, 5));
  EXPECT_EQ(ground.EnemiesLeft(), left + 1);
  int unloaded = 0;
  ASSERT_TRUE(ground.Fight(40, [&] {
    // Switching an enemy off takes it out of ListEnemy, and this loop ends only because of that.
    // Emptying the list in each step lets the truck go on unloading, up to 10 or 11 in all.
    for (; !game().ListEnemy.empty(); ++unloaded) game().ListEnemy.back()->object().Switch(false);
    return !truck.object().isActive();
  }));
  EXPECT_THAT(unloaded, testing::AnyOf(10, 11));
  EXPECT_EQ(ground.EnemiesLeft(), left);
}

TEST_F(MachinesTest, TheTransportComesBackUntilItIsShotDown) {
  BaseEnemy& helicopter = Spawn("EnemyHelicopter");
  ground.Fight(3.5f);
  EXPECT_EQ(game().ListEnemy.size(), 1 + 3);
  ASSERT_TRUE(ground.Fight(10, [&] { return !helicopter.isInCamera; }));
  // It has to stay away for nine full seconds and be back within the six after that, well inside
  // the view between 0 and 5, where it can be shot.
  EXPECT_FALSE(ground.Fight(9, [&] { return helicopter.isInCamera; }));
  ASSERT_TRUE(ground.Fight(6, [&] {
    return helicopter.isInCamera && helicopter.Origin().x > 0 && helicopter.Origin().x < 5;
  }));
  const SceneObject& healthBar = *game().hudManager->LineBlood;
  // The bar must be seen on first, so that finding it off after the shot means something.
  ASSERT_TRUE(ground.Fight(5, [&] { return healthBar.isSwitchedOn(); }));
  ShootDown(helicopter);
  EXPECT_GT(game().mMission->timeDestroyCH_47, 15);
  EXPECT_FALSE(healthBar.isSwitchedOn());
  EXPECT_TRUE(ground.Fight(2, [&] { return !helicopter.object().isActive(); }));
}

TEST_F(MachinesTest, AGateBarsTheWayAndCallsSoldiersUntilItFalls) {
  const int left = ground.EnemiesLeft();
  Gate& gate = dynamic_cast<Gate&>(Spawn("Gate", 1));
  // The key is not released again in this test. The same push that holds the soldier against the
  // gate at about -0.35 carries him past 2 once it has fallen.
  ground.Act([](Input& input) { input.SetKey(Key::D, true); });
  ground.Fight(5.5f);
  EXPECT_NEAR(ground.soldier().GetPosition().x, -0.35f, 0.3f);
  EXPECT_EQ(game().ListEnemy.size(), 2);
  // The gate's two soldiers stand in ListEnemy, yet the count of enemies left rises by one only.
  EXPECT_EQ(ground.EnemiesLeft(), left + 1);
  ShootDown(gate);
  ground.Fight(4);
  EXPECT_GT(ground.soldier().GetPosition().x, 2);
  EXPECT_EQ(ground.EnemiesLeft(), left);
}

TEST_F(MachinesTest, AFallenGateSendsThePlayerThroughThePassageBehindIt) {
  Gate& gate = dynamic_cast<Gate&>(Spawn("Gate", -0.5f));
  // The passage is tied to the gate by hand, and the listener is added before the shot so that the
  // start of the passage cannot be missed.
  gate.gate = ground.Place("Zones/Gate", 5.5f).Find<GateCampaign>();
  gate.gate->object().Find<StartGateCampaign>()->RightBoundaryCameraStop = 9;
  bool hasPassed = false;
  gate.gate->OnOpenNewMapStarted.Add(*gate.gate, [&] { hasPassed = true; });
  // The player comes out at the spot where he usually stands on this ground.
  gate.gate->RestartPos->SetPosition(ground.kStand);
  ground.Fight(0.2f);
  ShootDown(gate);
  EXPECT_TRUE(ground.WaitUntil([&] { return hasPassed; }));
  // The first wait shows only that the passage began; this one shows that play resumes after it.
  EXPECT_TRUE(ground.WaitUntil(IsGameRunning));
}

TEST_F(MachinesTest, InARaceTheyWearThePaintOfItsMapAndInBossModeThatOfTheFirst) {
  // The desert stays in the world for both cases, so "Jungle" in boss mode shows that the map
  // present is not what decides there. The mode is set before each spawn.
  ground.Place("BossMode/Desert", 100);
  const std::pair<GameMode::ModePlay, const char*> kCases[] = {{GameMode::PvpMode, "Desert"},
                                                               {GameMode::Boss_Mode, "Jungle"}};
  for (const auto& [mode, skin] : kCases) {
    GameMode::Instance().modePlay = mode;
    EXPECT_EQ(Spawn("Tank_1").object().FindInChildren<Skeleton>()->skin, skin);
  }
}

}  // namespace

}  // namespace game
