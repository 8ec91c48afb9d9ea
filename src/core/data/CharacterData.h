#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <cstdint>
#include <vector>

namespace game {

// A skill of a soldier. Lists hold an entry for each skill level; those that mean nothing to a
// skill are empty.
struct Skill {
  std::int32_t idName = 0;  // of its text
  bool isActive = false;
  std::int32_t idDesc = 0;  // of its description's text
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
