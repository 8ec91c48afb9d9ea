#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace engine {
class FrameAnimator;
}

namespace game {

// The screen's edges flash red.
class PlayerHit : public Component {
 public:
  Ref<FrameAnimator> anim;

  void OnShow();

  BOOST_DESCRIBE_CLASS(PlayerHit, (), (anim), (), ())
};

}  // namespace game
