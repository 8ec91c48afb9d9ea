#pragma once

#include <boost/describe/class.hpp>

#include "rtl_text/Localization0.h"

namespace game {

// A rank of the player's account, and what reaching it pays.
struct RankInfor {
  Localization0 IdName{};
  std::int32_t Exp = 0;  // all the experience that it takes
  std::int32_t Gold = 0;
  std::int32_t Gem = 0;
  std::int32_t Gacha_C = 0;  // common crates
  std::int32_t Gacha_B = 0;  // epic crates
  std::int32_t Level = 0;    // its own number

  void LoadProfile(int level) { Level = level; }
};
BOOST_DESCRIBE_STRUCT(RankInfor, (), (IdName, Exp, Gold, Gem, Gacha_C, Gacha_B))

}  // namespace game
