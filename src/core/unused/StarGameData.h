#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

namespace game {

// The stars of levels in an older form than that of MissionData.
struct Star {
  std::int32_t number = 0;
  std::string descript;
  std::int32_t type = 0;
  std::string require;
};
BOOST_DESCRIBE_STRUCT(Star, (), (number, descript, type, require))

struct StarGame {
  std::int32_t Level = 0;
  std::int32_t Gift_EXP = 0;
  std::int32_t Gift_Coin = 0;
  std::string Name_Boss;
  std::vector<struct Star> Star;
};
BOOST_DESCRIBE_STRUCT(StarGame, (), (Level, Gift_EXP, Gift_Coin, Name_Boss, Star))

struct StarGameData {
  bool isReaded = false;
  std::vector<StarGame> starGame;
};
BOOST_DESCRIBE_STRUCT(StarGameData, (), (isReaded, starGame))

}  // namespace game
