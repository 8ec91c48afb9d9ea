#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/CachingComponent.h"
#include "engine/Layers.h"
#include "engine/Math.h"

namespace engine {
class LineRenderer;
}

namespace game {

// The rope that a soldier slides down from above the view.
class DayDu : public CachingComponent {
 public:
  LayerMask maskGround;

  void Init();
  void OnUpdate(float deltaTime);
  void Off();  // it is drawn up again

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(DayDu, (), (maskGround), (), ())

 private:
  std::vector<Ref<LineRenderer>> lines_;
  bool show_ = false;
  float timeShown_ = 0;  // s
  float top_ = 0;        // the height from which it hangs
  Vec2 posTarget_;
  Vec2 veloSmooth_;
};

}  // namespace game
