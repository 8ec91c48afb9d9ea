#pragma once

#include <boost/describe/class.hpp>

#include "engine/Event.h"
#include "engine/draw/Painter.h"

namespace engine {

// Covers the view with a colour, and uncovers it again.
class CameraTransitions : public Drawable {
 public:
  Color color{0, 0, 0, 1};
  float exitSeconds = 0.5f;
  float enterSeconds = 0.5f;

  void Exit();   // until nothing is seen
  void Enter();  // until all is seen
  Event<> exitEnded;
  Event<> enterEnded;

  void AfterUpdates() override;
  void Draw(Painter& painter) override;
  Rect Bounds() const override;

  BOOST_DESCRIBE_CLASS(CameraTransitions, (Drawable),
                       (color, exitSeconds, enterSeconds, Exit, Enter), (), ())

 private:
  enum class Phase { Rest, Exiting, Entering };
  Phase phase_ = Phase::Rest;
  float cover_ = 0;  // 0 to 1
};

}  // namespace engine
