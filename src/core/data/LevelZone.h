#pragma once

#include <boost/describe.hpp>
#include <limits>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "core/data/LevelData.h"

namespace game {

// The short way to write a level's description:
//   {"level": 1, "zones": [
//     {"x": 22, "enemies": ["TANKER 6 x3 moves", "SNIPER 17 2.9 gift", "KNIFE 20 behind"]},
//     {"x": 46}]}
struct LevelZone {
  std::optional<float> x, y;  // of its checkpoint; else that of the zone before
  std::vector<std::string> enemies;
};
BOOST_DESCRIBE_STRUCT(LevelZone, (), (x, y, enemies))

struct LevelZones {
  int level = 0;  // of enemies who name none
  std::vector<LevelZone> zones;
};
BOOST_DESCRIBE_STRUCT(LevelZones, (), (level, zones))

// In the place of a height: he comes from above the view, or from behind the player.
constexpr float kFromAbove = std::numeric_limits<float>::infinity();
constexpr float kFromBehind = -kFromAbove;

// These throw DataError.

// "KIND x [y | drops | behind] [xN] [moves] [gift | fuel] [level N]": one enemy, or a squad of N.
// Without a height their `pos_y` is no number: they stand on the ground.
std::vector<EnemyDataInfo> ReadEnemyLine(const std::string& line, int level);
LevelData DescriptionOf(const std::vector<LevelZone>& zones, int level);
LevelData ReadLevelData(std::string_view text, const std::string& place);  // written short or long

}  // namespace game
