#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Resources.h"
#include "engine/draw/Painter.h"

namespace game {

// The weapons of one kind, as they look at one rank.
struct SpriteWeapon {
  std::vector<Asset<Sprite>> Sprites;
};
BOOST_DESCRIBE_STRUCT(SpriteWeapon, (), (Sprites))

using SpriteGun = SpriteWeapon;

}  // namespace game
