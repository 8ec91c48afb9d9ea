#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>

namespace game {

// How much stronger than elsewhere a boss is in the campaign level that he ends: factors.
struct BossInLevel {
  std::int32_t level = 0;
  float health = 1;
  float healthOnNormal = 1;  // besides, on that difficulty alone
  float damage = 1;
};
BOOST_DESCRIBE_STRUCT(BossInLevel, (), (level, health, healthOnNormal, damage))

}  // namespace game
