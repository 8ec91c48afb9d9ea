#pragma once

#include <boost/describe/enum.hpp>
#include <span>
#include <string>

#include "engine/Input.h"

namespace game {

// What a soldier does with the keyboard of a desktop.
enum class GameKey { Left, Right, Sit, Jump, Fire, Grenade, SwitchGun, Medkit, Skill };
BOOST_DESCRIBE_ENUM(GameKey, Left, Right, Sit, Jump, Fire, Grenade, SwitchGun, Medkit, Skill)

std::span<const engine::Key> KeysFor(GameKey action);
std::string LettersFor(GameKey action);  // as on the keys: "H/X"

}  // namespace game
