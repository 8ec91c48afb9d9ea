#pragma once

#include <cstdint>
#include <string>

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

}  // namespace game
