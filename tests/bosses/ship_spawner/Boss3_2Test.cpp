/*
 * Watches the boat in two settings. In a BossArena it is followed from stop to stop until one blow
 * kills it, while in a Session of Level 44 the width of the camera and the progress on the mini
 * map are read.
 */
#include "bosses/ship_spawner/Boss3_2.h"

#include <gtest/gtest.h>

#include "AllComponents.h"
#include "bosses/BossManager.h"
#include "bosses/ufo/MiniBoss5_2.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "gameplay/UIMiniMap.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "progression/quests/Mission.h"
#include "tests/bosses/BossArena.h"
#include "tools/Session.h"

namespace game {
namespace {

TEST(Boss3_2Test, StopsAtEachWaypointInTurnWithNeverMoreThanTwoShips) {
  AddAllComponents();
  BossArena fight(*FindBossKind("Boss3_2"));
  const Boss3_2& boat = *fight.boss.As<Boss3_2>();
  fight.world().input.SetKey(Key::Right, true);
  size_t mostShips = 0;
  const auto reaches = [&](Boss3_2::EState state) {
    return fight.WaitUntil(
        [&] {
          fight.Heal();
          // Counted at each check and not just at the stops, so a third ship would show whenever
          // it came.
          mostShips = std::max(mostShips, fight.world().FindAll<MiniBoss5_2>().size());
          return boat.state() == state;
        },
        40);
  };
  // Point 2 comes twice: after the last waypoint the boat runs and stops there again, and does not
  // go back to 0.
  for (const size_t point : {0, 1, 2, 2}) {
    ASSERT_TRUE(reaches(Boss3_2::EState::Idle));
    EXPECT_NEAR(boat.GetPosition().x, boat.arrPos[point]->position().x, 0.1f);
    // Without this wait the next one for Idle would be met at once by the same stop.
    ASSERT_TRUE(reaches(Boss3_2::EState::Run));
  }
  EXPECT_EQ(mostShips, 2u);

  fight.boss->AddHealthPoint(-boat.MaxHP(), EWeapon::LASER);
  EXPECT_TRUE(Game().mMission->isLaserBoss);
}

TEST(Boss3_2Test, LeavesAsMuchRoomOnANarrowScreen) {
  Session game({.screen = {1024, 768}});
  game.Start("Level 44");
  ASSERT_TRUE(game.WaitUntil(IsGameRunning));
  game.Wait(3);
  EXPECT_NEAR(LevelCamera().Size().sizeX, 6.4f, 0.1f);
}

TEST(Boss3_2Test, WhoFallsWhenItHasNearlySunkWasNearlyThrough) {
  Session game;
  game.Start("Level 44");
  ASSERT_TRUE(game.WaitUntil(IsGameRunning));
  BaseEnemy& boat = *Game().bossManager->Boss32;
  // A tenth of the health left counts as nine tenths of the way: 1 - 0.1 = 0.9.
  boat.HP = boat.cacheEnemy->HP / 10;
  game.Wait(0.1f);
  const UIMiniMap& map = *Game().hudManager->object().FindInChildren<UIMiniMap>();
  EXPECT_NEAR(map.percent_distance_completed, 0.9f, 0.01f);
}

}  // namespace
}  // namespace game
