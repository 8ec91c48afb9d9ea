#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/World.h"

namespace game {

// A numbered group of pictures in a backdrop.
class BackgroundMove : public Component {
 public:
  int ID = 0;
  std::vector<Ref<SceneObject>> arrSprites;

  void OnUpdate(float speed) {  // units/s to its left
    object().SetPosition(object().position() - object().right() * (speed * FrameTime()));
  }

  BOOST_DESCRIBE_CLASS(BackgroundMove, (), (ID, arrSprites), (), ())
};

}  // namespace game
