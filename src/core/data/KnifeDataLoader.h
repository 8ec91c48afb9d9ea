#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "rtl_text/Localization0.h"

namespace game {

// One melee weapon. Lists hold an entry for each upgrade level.
struct KnifeDataLoader {
  std::string Name;
  Localization0 IdName{};
  std::int32_t RankBase = 0;
  std::vector<float> DAMAGED;
  std::vector<std::string> CoinUpgrade;
};
BOOST_DESCRIBE_STRUCT(KnifeDataLoader, (), (Name, IdName, RankBase, DAMAGED, CoinUpgrade))

}  // namespace game
