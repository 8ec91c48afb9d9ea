/*
 * Lets the random sender of enemies run under several levels and switches, and compares its own
 * count with the list of the living. Clearing the ground has to bring that count back to zero, and
 * a drop where there is no ground must not raise it.
 */
#include "enemies/EnemyRandom.h"

#include <gmock/gmock.h>

#include "enemies/EnemyManager.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "tools/ProvingGround.h"

namespace game {
namespace {

TEST(EnemyRandomTest, SendsWhatTheLevelAsksForAndCountsThemOffHoweverTheyEnd) {
  ProvingGround ground;
  GameManager& game = Game();
  EnemyRandom& random = EnemyManager::Instance()->enemyRandom;
  LevelCamera().orientaltion = CameraController::NONE;  // no quiet start
  const struct {
    int level;
    bool isWanted, isOnLift;
    size_t least, most;  // after six seconds
    bool drops;
  } kCases[] = {
      {18, false, false, 0, 0}, {18, true, false, 1, 2},      {17, true, false, 0, 0},
      {20, true, false, 0, 0},  {20, true, true, 2, 3, true},
  };
  for (const auto& test : kCases) {
    SCOPED_TRACE(test.level);
    // Wipes what the case before left, so it has to come before the switches are set.
    random = {};
    random.isInit = test.isWanted;
    // Level 20 sends nobody without this; with it, two or three come, all as parachuters.
    random.run = test.isOnLift;
    game.Level = test.level;
    ground.Fight(6, [&] { return !game.ListEnemy.empty(); });
    EXPECT_GE(game.ListEnemy.size(), test.least);
    EXPECT_LE(game.ListEnemy.size(), test.most);
    EXPECT_EQ(random.CountEnemy, std::ssize(game.ListEnemy));
    for (const Ref<BaseEnemy>& enemy : game.ListEnemy) EXPECT_EQ(enemy->isParachuter, test.drops);
    ground.Clear();
    EXPECT_EQ(random.CountEnemy, 0);
  }
  random.CreateEnemyParachute({60, 5});
  EXPECT_EQ(random.CountEnemy, 0) << "there is no ground";
}

}  // namespace
}  // namespace game
