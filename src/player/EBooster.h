#pragma once

#include <boost/describe/enum.hpp>
#include <cstdint>

namespace game {

// Helpers for one level. Their names stand in the keys of saved values.
enum class EBooster : std::int32_t {
  MEDKIT,
  SPEED,
  DAMAGE,
  SKILL,
  CRITICAL_HIT,
  ALLIED_HP_BOOST,
  MAGNET,
  ARMOR,
  DOUBLE_EXP,
  DOUBLE_COIN,
};
BOOST_DESCRIBE_ENUM(EBooster, MEDKIT, SPEED, DAMAGE, SKILL, CRITICAL_HIT, ALLIED_HP_BOOST, MAGNET,
                    ARMOR, DOUBLE_EXP, DOUBLE_COIN)

}  // namespace game
