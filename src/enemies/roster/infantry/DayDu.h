#pragma once

#include <boost/describe/class.hpp>

#include "core/CachingComponent.h"
#include "engine/Layers.h"
#include "engine/Math.h"

namespace game {

// The rope that a soldier slides down from above the view.
class DayDu : public CachingComponent {
 public:
  LayerMask maskGround;

  void Init();
  void OnUpdate(float deltaTime);
  void Off();  // it is drawn up again

  BOOST_DESCRIBE_CLASS(DayDu, (), (maskGround), (), ())

 private:
  bool show_ = false;
  float timeShown_ = 0;  // s
  Vec2 posTarget_;
  Vec2 veloSmooth_;
};

}  // namespace game
