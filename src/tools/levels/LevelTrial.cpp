#include "tools/levels/LevelTrial.h"

#include <algorithm>
#include <limits>
#include <string>
#include <vector>

#include "core/Bootstrap.h"
#include "core/data/ELevel.h"
#include "engine/FileStore.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/Difficulty.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "progression/rewards/PowerManager.h"
#include "tools/BossFight.h"

namespace game {

std::vector<std::string> LevelScenes() {
  std::vector<std::string> scenes = SceneFiles(OpenContent()).Names();
  std::erase_if(scenes, [](const std::string& scene) {
    return !LevelOfScene(scene) && !scene.starts_with("Sample");
  });
  std::ranges::stable_sort(scenes, {}, [](const std::string& scene) {
    const auto level = LevelOfScene(scene);
    return level ? static_cast<int>(*level) : std::numeric_limits<int>::max();
  });
  return scenes;
}

std::vector<std::string> CampaignScenes() {
  std::vector<std::string> scenes = LevelScenes();
  std::erase_if(scenes, [](const std::string& scene) { return !LevelOfScene(scene); });
  return scenes;
}

void HealSoldier() {
  if (IsGameRunning() && LocalSoldier().HP > 0)
    LocalSoldier().HP = LocalSoldier()._PlayerData->HPMax();
}

void PrepareLevel(const std::string& scene, GameMode::Mode mode) {
  Bootstrap::CatchUp();
  GameMode::Instance() = {.modePlay = GameMode::Campaign, .MODE = mode};
  const int level = static_cast<int>(LevelOfScene(scene).value_or(ELevel{}));
  ReachPower(PowerManager::TotalPowerRequireCampaign(mode, level));
  ReachHealth(CampaignFactor(mode, level));
}

}  // namespace game
