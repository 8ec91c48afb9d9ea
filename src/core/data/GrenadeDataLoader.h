#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "rtl_text/Localization0.h"

namespace game {

// One kind of grenade. Lists hold an entry for each upgrade level.
struct GrenadeDataLoader {
  std::string Name;
  Localization0 IdName{};
  std::vector<float> Damage;
  std::vector<float> Damage_Range;
  std::vector<float> Effect_Time;  // s
  std::vector<std::string> CoinUpgrade;
  std::int32_t RankBase = 0;
  std::int32_t Price = 0;
  bool Vip = false;
};
BOOST_DESCRIBE_STRUCT(GrenadeDataLoader, (),
                      (Name, IdName, Damage, Damage_Range, Effect_Time, CoinUpgrade, RankBase,
                       Price, Vip))

}  // namespace game
