#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// Keeps its object through scene changes.
class DontDestroyGameObject : public Component {
 public:
  void AtStart() override { object().OutliveScenes(); }

  BOOST_DESCRIBE_CLASS(DontDestroyGameObject, (), (), (), ())
};

}  // namespace game
