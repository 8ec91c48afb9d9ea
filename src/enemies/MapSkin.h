#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "core/InScene.h"
#include "engine/Component.h"

namespace engine {
class Skeleton;
}

namespace game {

// Tells on which map an arena lies. A level of the campaign needs none: its number tells.
class MapSkin final : public Component, public InScene<MapSkin> {
 public:
  int map = 1;

  BOOST_DESCRIBE_CLASS(MapSkin, (), (map), (), ())
};

int CurrentMap();  // from 1

// Each map has its own uniform: the skin of its number. The first skin is only what they build on.
// In boss mode all wear that of map 1.
void WearMapSkin(Skeleton& skeleton);

}  // namespace game
