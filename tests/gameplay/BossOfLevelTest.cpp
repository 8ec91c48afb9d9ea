/*
 * Restarts one session in each campaign scene that exists and checks that three sources agree on
 * whether there is a boss: the mission table, the boss manager of the running scene and
 * BossOfLevel().
 */
#include "gameplay/BossOfLevel.h"

#include <gtest/gtest.h>

#include "bosses/BossManager.h"
#include "core/data/ELevel.h"
#include "gameplay/GameManager.h"
#include "progression/quests/Mission.h"
#include "progression/quests/StarMission.h"
#include "tools/Session.h"

namespace game {
namespace {

TEST(BossOfLevelTest, TheTableNamesTheBossOfEachSceneAndNoStarAsksForOneWhoIsNotThere) {
  Session session;
  for (int level = 0; level < GameConfig::CAMPAIGN_LEVEL_MAX; ++level) {
    const std::string scene = SceneOf(ELevel{level});
    if (!session.world().services.scenes->Has(scene)) continue;
    SCOPED_TRACE(scene);
    session.Restart(scene);
    // Bosses are compared after initialisation. A scene that never gets there ends the whole test,
    // because the checks below would read an unfinished level.
    ASSERT_TRUE(session.WaitUntil([] { return Game().isInit; }));
    const Ref<BossManager>& bosses = Game().bossManager;
    const MissionDataLevel& missions = *StarMission::CurrentLevel();
    const bool isMarked = missions.idBoss >= 0;  // on the map, which promises gems
    EXPECT_EQ(isMarked, bosses && (bosses->Boss || bosses->Boss32));
    EXPECT_EQ(isMarked, BossOfLevel().has_value());
    for (const MissionData& star : missions.missionData)
      EXPECT_TRUE(star.type != EStarGame::LAST_KILL_BOSS_BY || BossOfLevel());
  }
}

}  // namespace
}  // namespace game
