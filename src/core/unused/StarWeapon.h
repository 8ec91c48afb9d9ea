#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/draw/Painter.h"

namespace game {

// A star of a weapon's rank: gained, and not yet.
struct StarWeapon {
  Asset<Sprite> star;
  Asset<Sprite> starblack;
};
BOOST_DESCRIBE_STRUCT(StarWeapon, (), (star, starblack))

}  // namespace game
