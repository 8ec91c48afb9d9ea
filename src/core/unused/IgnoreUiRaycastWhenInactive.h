#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"

namespace game {

// Says aloud what holds for every element: only while it is active can it be touched.
class IgnoreUiRaycastWhenInactive : public Component {
 public:
  bool IsRaycastLocationValid() const { return object().isActive(); }

  BOOST_DESCRIBE_CLASS(IgnoreUiRaycastWhenInactive, (), (), (), ())
};

}  // namespace game
