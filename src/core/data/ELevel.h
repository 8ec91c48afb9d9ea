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
enum class ELevel : std::int32_t {
  // clang-format off
  LEVEL_1, LEVEL_2, LEVEL_3, LEVEL_4, LEVEL_5, LEVEL_6,
  LEVEL_7, LEVEL_8, LEVEL_9, LEVEL_10, LEVEL_11, LEVEL_12,
  LEVEL_13, LEVEL_14, LEVEL_15, LEVEL_16, LEVEL_17, LEVEL_18,
  LEVEL_19, LEVEL_20, LEVEL_21, LEVEL_22, LEVEL_23, LEVEL_24,
  LEVEL_25, LEVEL_26, LEVEL_27, LEVEL_28, LEVEL_29, LEVEL_30,
  LEVEL_31, LEVEL_32, LEVEL_33, LEVEL_34, LEVEL_35, LEVEL_36,
  LEVEL_37, LEVEL_38, LEVEL_39, LEVEL_40, LEVEL_41, LEVEL_42,
  LEVEL_43, LEVEL_44, LEVEL_45, LEVEL_46, LEVEL_47, LEVEL_48,
  LEVEL_49, LEVEL_50, LEVEL_51, LEVEL_52, LEVEL_53, LEVEL_54,
  LEVEL_55, LEVEL_56, LEVEL_57, LEVEL_58, LEVEL_59, LEVEL_60,
  LEVEL_S0 = GameConfig::START_LEVEL_SPECIAL,
  LEVEL_S1, LEVEL_S2, LEVEL_S3, LEVEL_S4, LEVEL_S5,
  LEVEL_S6, LEVEL_S7, LEVEL_S8, LEVEL_S9, LEVEL_S10,
  // clang-format on
};

// "LEVEL_1" or "LEVEL_S0": it stands in the keys of saved values.
inline std::string NameOf(ELevel level) {
  const int number = static_cast<int>(level);
  return number < GameConfig::START_LEVEL_SPECIAL
             ? Text("LEVEL_", number + 1)
             : Text("LEVEL_S", number - GameConfig::START_LEVEL_SPECIAL);
}

// A level as players know it: its map and its place there, given from 0. Each text has a sign of
// its own between the two: a marker has no room for blanks, and a sentence reads better with a dot.
inline std::string StageName(int map, int level, std::string_view sign = "-") {
  return Text(map + 1, sign, level + 1);
}

// The scene of a campaign level is "Level 0" for the first one, and so on.
inline std::string SceneOf(ELevel level) { return Text("Level ", static_cast<int>(level)); }
std::optional<ELevel> LevelOfScene(std::string_view scene);

}  // namespace game
