#pragma once

#include <boost/describe/enum.hpp>
#include <cstdint>

namespace game {

// The layouts of the controls on the screen, and what the player can move in them. Their names
// stand in the keys of saved values.
enum class EControl : std::int32_t { Control1, Control2, Control3 };
BOOST_DESCRIBE_ENUM(EControl, Control1, Control2, Control3)

enum class EOptionControl : std::int32_t { Move, Fire };
BOOST_DESCRIBE_ENUM(EOptionControl, Move, Fire)

}  // namespace game
