#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/World.h"

namespace game {

// Grows its object with screens larger than 1280 x 720 pixels.
class FillSizeCamera : public Component {
 public:
  void AtCreation() override {
    const Vec2 screen = world().services.device->ScreenSize();
    object().SetLocalScale({std::max(screen.x / 1280, 1.0f), std::max(screen.y / 720, 1.0f)});
  }

  BOOST_DESCRIBE_CLASS(FillSizeCamera, (), (), (), ())
};

}  // namespace game
