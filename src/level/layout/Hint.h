#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Tells the scripted player that the way leads through here. The game itself takes no notice.
class Hint : public Component {
 public:
  bool isReached = false;

  BOOST_DESCRIBE_CLASS(Hint, (), (), (), ())
};

}  // namespace game
