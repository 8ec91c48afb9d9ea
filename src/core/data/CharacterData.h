#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <cstdint>
#include <vector>

#include "rtl_text/Localization0.h"

namespace game {

// A skill of a soldier. Lists hold an entry for each skill level; those that mean nothing to a
// skill are empty.
struct Skill {
  Localization0 idName{};
  bool isActive = false;
  Localization0 idDesc{};
  std::vector<std::int32_t> HP;
  std::vector<std::int32_t> ShellPerShot;
  std::vector<float> Damage;
  std::vector<float> TimeReload;      // s
  std::vector<float> ActiveDuration;  // s
  std::vector<float> Cooldown;        // s
  std::vector<std::int32_t> ShootingRound;
};
BOOST_DESCRIBE_STRUCT(Skill, (),
                      (idName, isActive, idDesc, HP, ShellPerShot, Damage, TimeReload,
                       ActiveDuration, Cooldown, ShootingRound))

struct CharacterData {
  std::array<Skill, 3> skills;
};

}  // namespace game
