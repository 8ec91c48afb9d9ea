/*
 * Puts a level with one unlocked checkpoint in place of the current one, then calls the boss on
 * the first frame of play.
 */
#include "bosses/parts/BossStage.h"

#include "bosses/BossManager.h"
#include "core/data/DataLoader.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"

namespace game {

void BossStage::AtCreation() {
  const auto level = std::make_shared<LevelData>();
  level->isReaded = true;
  level->points = {{.checkpoint_pos_x = right, .isUnlocked = true}};
  DataLoader::LevelDataCurrent = level;
}

void BossStage::EachFrame() {
  if (!IsGameRunning()) return;
  // Comes before the check for a boss, so the hand-over is tried only once.
  Switch(false);
  BossManager& bosses = *Game().bossManager;
  if (!bosses.Boss) return;
  LevelCamera().isMapEnded = true;
  if (holdsView) LevelCamera().SetBoundaries({.left = -right});
  bosses.CreateBoss();
}

}  // namespace game
