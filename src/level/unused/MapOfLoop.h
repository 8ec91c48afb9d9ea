#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "level/unused/LoopMap.h"

namespace game {

// A piece of an endless strip.
class MapOfLoop : public Component {
 public:
  void BecameInvisible() override {
    Log::Info(object().name);
    object().SetPosition(object().position() + Vec2{LoopMap::allMapSize, 0});
  }

  BOOST_DESCRIBE_CLASS(MapOfLoop, (), (), (), ())
};

}  // namespace game
