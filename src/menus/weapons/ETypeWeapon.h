#pragma once

#include <boost/describe/enum.hpp>
#include <cstdint>

namespace game {

// The kinds of weapon, which are the tabs of the weapon form.
enum class ETypeWeapon : std::int32_t { PRIMARY, SPECIAL, KNIFE, GRENADE };
BOOST_DESCRIBE_ENUM(ETypeWeapon, PRIMARY, SPECIAL, KNIFE, GRENADE)

}  // namespace game
