#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/ui/Image.h"

namespace game {

// The figure of a kind of crate. It hops while the player has one.
class GachaChildSpine : public Component {
 public:
  Ref<Image> figure;
  Ref<FrameAnimator> anim;
  Ref<SceneObject> glow;

  void Show(bool hasTurn) { anim->Play(hasTurn ? "Owned" : "Empty"); }
  void SetStatus(bool active) {
    figure->color = active ? Color{1, 1, 1, 1} : Color{0.5f, 0.5f, 0.5f, 1};
    glow->Switch(active);
  }

  BOOST_DESCRIBE_CLASS(GachaChildSpine, (), (figure, anim, glow), (), ())
};

}  // namespace game
