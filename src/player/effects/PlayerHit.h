#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Resources.h"

namespace engine {
class FrameAnimator;
class SoundClip;
}  // namespace engine

namespace game {

// He is hurt: a thump, and the screen's edges flash red.
class PlayerHit : public Component {
 public:
  Ref<FrameAnimator> anim;
  Asset<SoundClip> sound;

  void OnShow();

  BOOST_DESCRIBE_CLASS(PlayerHit, (), (anim, sound), (), ())
};

}  // namespace game
