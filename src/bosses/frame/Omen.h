#pragma once

#include <boost/describe/class.hpp>

#include "engine/Math.h"
#include "fx/Effect.h"

namespace game {

// Marks the area that an attack is about to strike, for one that is too fast to be seen coming. The
// area is the unit square around its object, so that the object's scale is its size. Its times are
// those of the clips above it: it is over sooner when they are played faster.
class Omen : public Effect {
 public:
  float lead = 1;  // s from its showing to the strike; the danger lasts until its `life` is over

  Rect Area() const;
  float SecondsToStrike() const { return SecondsTo(lead); }
  float SecondsLeft() const { return SecondsTo(life); }

  void WhenSwitchedOn() override;

  BOOST_DESCRIBE_CLASS(Omen, (Effect), (lead), (), ())

 private:
  float SecondsTo(float clipTime) const;

  float shownAt_ = 0;  // level time
  float haste_ = 1;
};

}  // namespace game
