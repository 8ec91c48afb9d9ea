/*
 * Holds what the table of one soldier says: his abilities by upgrade level, and what it costs to
 * unlock, upgrade and rank him up.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "progression/rewards/Item.h"
#include "rtl_text/Localization0.h"

namespace game {

// One playable soldier. Lists by level hold an entry for each upgrade level.
struct KorrinDataLoader {
  std::string Name;
  Localization0 IdName{};
  std::vector<float> HpLevel;
  std::vector<float> SpeedLevel;
  std::vector<float> JumpLevel;
  std::vector<std::string> CoinUpgrade;
  std::int32_t RankBase = 0;
  std::vector<std::int32_t> CostRankUp;
  std::int32_t CoinUnlock = 0;
  std::int32_t MsUnlock = 0;  // gems
  std::int32_t StarUnlock = 0;
  Item CurrencyUnlock{};
  Item CurrencyRankUp{};
};
// A new field must be named here too, since code that walks the described members sees no others.
BOOST_DESCRIBE_STRUCT(KorrinDataLoader, (),
                      (Name, IdName, HpLevel, SpeedLevel, JumpLevel, CoinUpgrade, RankBase,
                       CostRankUp, CoinUnlock, MsUnlock, StarUnlock, CurrencyUnlock,
                       CurrencyRankUp))

}  // namespace game
