#pragma once

#include <boost/describe.hpp>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "core/data/LevelData.h"

namespace game {

// The short way to write a level's description:
//   {"level": 1, "zones": [
//     {"x": 22, "enemies": ["TANKER 6 moves", "SNIPER 17 2.9 gift", "BEE 20 3 level 2"]},
//     {"x": 46}]}
struct LevelZone {
  std::optional<float> x, y;  // of its checkpoint; else that of the zone before
  std::vector<std::string> enemies;
};
BOOST_DESCRIBE_STRUCT(LevelZone, (), (x, y, enemies))

// "KIND x [y] [moves] [gift | fuel] [drops] [level N]"
struct EnemyLine {
  EnemyDataInfo record;  // without a height its `pos_y` is no number: he stands on the ground
  bool drops = false;    // under a parachute; for waves only
};

// These throw DataError. `level` is that of enemies who name none.
EnemyLine ReadEnemyLine(const std::string& line, int level);
LevelData DescriptionOf(const std::vector<LevelZone>& zones, int level);
LevelData ReadLevelData(std::string_view text, const std::string& place);  // written short or long

}  // namespace game
