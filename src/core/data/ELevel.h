#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "core/Game.h"
#include "core/data/GameConfig.h"
#include "engine/Text.h"

namespace game {

// A level of the campaign by its number from 0, or of the special campaign from 1000.
enum class ELevel : std::int32_t {};

// "LEVEL_1" or "LEVEL_S0": it stands in the keys of saved values.
inline std::string NameOf(ELevel level) {
  const int number = static_cast<int>(level);
  return number < GameConfig::START_LEVEL_SPECIAL
             ? Text("LEVEL_", number + 1)
             : Text("LEVEL_S", number - GameConfig::START_LEVEL_SPECIAL);
}

// The scene of a campaign level is "Level 0" for the first one, and so on.
inline std::string SceneOf(ELevel level) { return Text("Level ", static_cast<int>(level)); }
std::optional<ELevel> LevelOfScene(std::string_view scene);

}  // namespace game
