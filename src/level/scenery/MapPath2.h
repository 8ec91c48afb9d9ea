#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "level/scenery/MapElement.h"

namespace game {

// The second part of a level that is built while it is played.
class MapPath2 : public Component {
 public:
  std::vector<Ref<MapElement>> Maps;

  BOOST_DESCRIBE_CLASS(MapPath2, (), (Maps), (), ())
};

}  // namespace game
