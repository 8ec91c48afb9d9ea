#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "progression/rewards/Item.h"

namespace game {

// The fights of boss mode, by EBoss.
struct BossModeData {
  struct Reward {
    Item id{};
    std::int32_t value = 0;
    BOOST_DESCRIBE_CLASS(Reward, (), (id, value), (), ())
  };
  struct BossModeDataChild {
    std::string name;
    std::int32_t unlockMap = 0;  // the stage whose boss opens the fight, counted from 1
    std::int32_t unlockLevel = 0;
    std::array<std::int32_t, 3> power{};  // by difficulty; a win pays half of it in gold
    std::int32_t timesGetGem = 0;         // gems to be won at each difficulty
    Reward reward;                        // of the first win
    BOOST_DESCRIBE_CLASS(BossModeDataChild, (),
                         (name, unlockMap, unlockLevel, power, timesGetGem, reward), (), ())
  };
  std::vector<BossModeDataChild> boss;
};
BOOST_DESCRIBE_STRUCT(BossModeData, (), (boss))

}  // namespace game
