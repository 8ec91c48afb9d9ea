#include "tools/levels/LevelTrial.h"

#include <algorithm>
#include <cstdint>
#include <limits>
#include <string>
#include <vector>

#include "core/Bootstrap.h"
#include "core/ParseText.h"
#include "core/data/ELevel.h"
#include "engine/FileStore.h"
#include "engine/Text.h"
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

std::vector<std::string> ChosenScenes(const std::string& choice) {
  if (choice.empty()) return CampaignScenes();
  const size_t dash = choice.find('-');
  const auto first = ParseNumber<std::int32_t>(choice.substr(0, dash));
  const auto last =
      dash == std::string::npos ? first : ParseNumber<std::int32_t>(choice.substr(dash + 1));
  if (!first || !last) return {choice};
  std::vector<std::string> scenes;
  for (int level = *first; level <= *last; ++level) scenes.push_back(Text("Level ", level));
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
