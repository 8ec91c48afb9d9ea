#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/draw/MeshRenderer.h"

namespace game {

// A layer of a backdrop, whose picture scrolls.
struct MaterialParallax {
  Ref<MeshRenderer> renderer;
  float speed = 0;       // pictures per unit that the camera moves, or per frame
  bool isRepeat = true;  // the offset stays between 0 and 1

  void Scroll(float Vec2::*axis, float step) {
    float& offset = renderer->material.offset.*axis;
    offset += step;
    if (isRepeat) offset = Repeat(offset, 1);
  }

  BOOST_DESCRIBE_CLASS(MaterialParallax, (), (renderer, speed, isRepeat), (), ())
};

}  // namespace game
