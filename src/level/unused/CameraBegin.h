#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Marks where the camera begins, for whoever draws the level.
class CameraBegin : public Component {
 public:
  BOOST_DESCRIBE_CLASS(CameraBegin, (), (), (), ())
};

}  // namespace game
