/*
 * Finds a scene's campaign level by comparing its name with all 60, "Level 0" to "Level 59".
 */
#include "core/data/ELevel.h"

namespace game {

std::optional<ELevel> LevelOfScene(std::string_view scene) {
  for (int number = 0; number < GameConfig::CAMPAIGN_LEVEL_MAX; ++number)
    if (scene == SceneOf(ELevel{number})) return ELevel{number};
  return std::nullopt;
}

}  // namespace game
