/*
 * Numbers the bosses from 0 in the order written and gives Boost.Describe their names, so that
 * values can be turned into text.
 */
#pragma once

#include <boost/describe/enum.hpp>
#include <cstdint>

namespace game {

// Their names are those of their maps.
enum class EBoss : std::int32_t {
  Heroic_Mech,
  T_REX,
  Iron_Mech,
  Spider_Toxic,
  War_Bunker,
  Super_Spider,
  Big_Meat,
  Zandor_Base,
  Mechanical_Scorpion,
  Kilo_Submarine,
  CH_47_Aircraft,
  Super_Helicopter,
  Tenguka,
  Sun_Ray,
  Heavy_Mech,
  U_F_O,
  Schneider_G25,
  Ultron,
  Mara_Devil,
};
// Repeats the list above by hand: an enumerator missing here still compiles but has no text. The
// count below must follow too.
BOOST_DESCRIBE_ENUM(EBoss, Heroic_Mech, T_REX, Iron_Mech, Spider_Toxic, War_Bunker, Super_Spider,
                    Big_Meat, Zandor_Base, Mechanical_Scorpion, Kilo_Submarine, CH_47_Aircraft,
                    Super_Helicopter, Tenguka, Sun_Ray, Heavy_Mech, U_F_O, Schneider_G25, Ultron,
                    Mara_Devil)

constexpr int kBossCount = 19;

}  // namespace game
