/*
 * Lays out waves of enemies in a zone by hand and plays them on a proving ground, to see when the
 * zone calls a wave beaten, how it holds the camera and how kills are counted. Each test adds
 * turns to the zone and markers to the turns first, and only then calls OnInit, directly or
 * through WalkIn.
 */
#include "enemies/waves/AutoSpawnEnemies.h"

#include <gmock/gmock.h>

#include "enemies/EnemyManager.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "tools/ProvingGround.h"

namespace game::SpawnEnemy {
namespace {

class AutoSpawnEnemiesTest : public testing::Test {
 protected:
  AutoSpawnEnemiesTest() {
    zone.OnCompleted = [this] { ++completions; };
    EnemyManager::Instance()->Spawns = {zone};
  }
  Turn& AddTurn() {
    return *zone.turns.emplace_back(ground.world().Create("Turn", zone.object()).Add<Turn>());
  }
  Enemy& AddMarker(Turn& turn, float x) {
    SceneObject& object = ground.world().Create("Marker", turn.object());
    object.SetPosition({x, ground.kFloor});
    return *turn.enemies.emplace_back(object.Add<Enemy>());
  }
  void WalkIn() {
    zone.OnInit();
    // Half a second without the soldier in place shows that OnInit alone brings nobody; moving him
    // to x = 0 sets the zone off.
    ground.Fight(0.5f);
    ASSERT_THAT(alive, testing::IsEmpty());
    ground.soldier().object().SetPosition({0, ground.kFloor});
    ground.Fight(0.5f);
  }
  // Goes on until the list is empty, so it relies on a killed enemy leaving the list at once. The
  // short fight afterwards lets the zone bring on the next wave.
  void KillAll() {
    while (!alive.empty()) alive.back()->AddHealthPoint(-1e6f, EWeapon::EXCEPTION);
    ground.Fight(0.2f);
  }

  ProvingGround ground;
  AutoSpawnEnemies& zone = *CreateFromTemplate("Zones/Waves")->Find<AutoSpawnEnemies>();
  std::vector<Ref<BaseEnemy>>& alive = Game().ListEnemy;
  int completions = 0;
};

TEST_F(AutoSpawnEnemiesTest, HoldsTheViewUntilWaveAfterWaveIsBeaten) {
  Turn& first = AddTurn();
  AddMarker(first, 3);
  AddMarker(first, 4).TimeDelay = 2;
  AddMarker(AddTurn(), 3).isParachute = true;
  WalkIn();
  EXPECT_TRUE(LevelCamera().StopMoveLeftBoundary());
  KillAll();
  EXPECT_EQ(zone.IDTurn, 0u) << "one is still to come";
  // The second marker is 2 s late, so the wave is not over until he has come and been killed too;
  // the next KillAll brings on the parachutist of the second wave.
  ground.Fight(2);
  KillAll();
  ASSERT_EQ(alive.size(), 1u);
  EXPECT_TRUE(alive[0]->isParachuter);
  EXPECT_EQ(completions, 0);
  KillAll();
  EXPECT_EQ(completions, 1);
  EXPECT_EQ(Game().TotalEnemyKilled, 3);
  EXPECT_FALSE(LevelCamera().StopMoveLeftBoundary());
}

TEST_F(AutoSpawnEnemiesTest, ABeetleAndAWormOfAWaveAreOneKillEach) {
  Turn& turn = AddTurn();
  AddMarker(turn, 3).Type = ETypeEnemy::BUG_BOMB;
  AddMarker(turn, 3).Type = ETypeEnemy::SAU;
  WalkIn();
  ground.Fight(1);
  EXPECT_EQ(completions, 1);
  EXPECT_EQ(Game().TotalEnemyKilled, 1);
  // Loops over a copy, because a death changes the list.
  for (const Ref<BaseEnemy>& enemy : std::vector(alive))
    enemy->AddHealthPoint(-1e6f, EWeapon::EXCEPTION);
  EXPECT_EQ(Game().TotalEnemyKilled, 2);
}

TEST_F(AutoSpawnEnemiesTest, WhoLeavesAliveIsCountedOnce) {
  Turn& turn = AddTurn();
  AddMarker(turn, 3).Type = ETypeEnemy::NHEN_NHAY;
  AddMarker(turn, 3).Type = ETypeEnemy::BEE;
  AddMarker(turn, 4);
  AddMarker(turn, 4);
  WalkIn();
  ground.Fight(0.2f);
  ASSERT_EQ(alive.size(), 4u);
  for (const Ref<BaseEnemy>& enemy : std::vector(alive.begin(), alive.begin() + 2))
    enemy->object().Switch(false);
  EXPECT_EQ(turn.TotalEnemy, 2);
  EXPECT_EQ(completions, 0);
}

TEST_F(AutoSpawnEnemiesTest, WhoWalksInBeginsBeyondAWideView) {
  Turn& turn = AddTurn();
  AddMarker(turn, 8).TimeDelay = 1;
  WalkIn();
  CameraController& camera = LevelCamera();
  // At 16:9 a half height of 4.8 gives a half width of 8.53, so the marker at 8 comes into a view
  // centred on 0.
  camera.rig->ZoomTo(4.8f);
  for (int frame = 0; frame < 120 && alive.empty(); ++frame) ground.Fight(kFrameTime);
  ASSERT_EQ(alive.size(), 1u);
  ASSERT_GT(camera.viewPos.maxX, 8);
  EXPECT_GT(alive[0]->GetPosition().x, camera.viewPos.maxX);
}

TEST_F(AutoSpawnEnemiesTest, WhoJustFallsMeetsHisRide) {
  Enemy& officer = AddMarker(AddTurn(), -3);
  officer.Type = ETypeEnemy::PISTOL;
  officer.isParachute = true;
  officer.TimeDelay = 0.5f;
  LevelCamera().SetBoundaries({.top = 2});
  zone.OnInit();
  ground.soldier().object().SetPosition({0, ground.kFloor});
  // Moves the marker 3 units a second, if asked once a frame, so a landing near its present place
  // shows that the faller did not just drop where it stood at first.
  const auto isDown = [&] {
    officer.object().SetPosition(officer.object().position() + Vec2{3 * kFrameTime, 0});
    return !alive.empty() && alive[0]->GetPosition().y < ground.kFloor + 0.1f;
  };
  ASSERT_TRUE(ground.Fight(3, isDown));
  EXPECT_NEAR(alive[0]->GetPosition().x, officer.object().position().x, 0.3f);
}

TEST_F(AutoSpawnEnemiesTest, DoesNotWaitForEverForOneWhoStaysOutOfView) {
  AddMarker(AddTurn(), 9).isMove = false;
  WalkIn();
  // With the half second in WalkIn, the wave is given up between 4.5 and 5.5 s after the soldier
  // came; killing the straggler later must not complete it again.
  ground.Fight(4);
  EXPECT_EQ(completions, 0);
  ground.Fight(1);
  EXPECT_EQ(completions, 1);
  KillAll();
  EXPECT_EQ(completions, 1);
}

TEST_F(AutoSpawnEnemiesTest, NorDoStrangersInViewKeepAWaveGoing) {
  AddMarker(AddTurn(), 9).isMove = false;
  WalkIn();
  ground.Spawn(EnemyKinds()[FindEnemyKind(static_cast<int>(ETypeEnemy::SNIPER))], 4, false);
  EXPECT_TRUE(ground.Fight(6, [this] { return completions == 1; }));
}

TEST_F(AutoSpawnEnemiesTest, SharesOutNoMoreCoinsOnceTheLevelHasNone) {
  Turn& turn = AddTurn();
  for (int i = 0; i < 50; ++i) AddMarker(turn, 3);
  Game().MAX_COIN_DROP = 3;
  // OnInit alone shares out the coins: under a limit of 3, just one of the 50 markers is to drop
  // any.
  zone.OnInit();
  EXPECT_EQ(std::ranges::count_if(turn.enemies, [](auto& marker) { return marker->DropCoin; }), 1);
}

}  // namespace
}  // namespace game::SpawnEnemy
