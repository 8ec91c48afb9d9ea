#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace game {

// Tells in which direction a finger swipes.
class SwipeInput : public Component {
 public:
  enum class SwipeDirection { Right, Left, Up, Down, None };

  float minSwipeDistance = 20;  // pixels
  float errorRange = 10;        // pixels that it may stray from its line
  bool swiping = false;
  SwipeDirection direction = SwipeDirection::None;

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(SwipeInput, (), (minSwipeDistance, errorRange), (), ())

 private:
  void Judge(Vec2 way);

  Vec2 initialTouch_;
};

}  // namespace game
