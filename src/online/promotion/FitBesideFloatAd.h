#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/Element.h"

namespace game {

// Like `ShrinkToFit`, for a panel that the floating advert appears over: it moves out of its way,
// and stays there.
class FitBesideFloatAd : public Element {
 public:
  float margin = 0;  // interface units at its left edge that may be covered

  void EachFrame() override;
  void Arrange() override;

  BOOST_DESCRIBE_CLASS(FitBesideFloatAd, (Element), (margin), (), ())

 private:
  float wanted_ = 0, given_ = 0;  // interface units at the left of the screen
};

}  // namespace game
