#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Marks a gift in an arena of the boss mode.
class GiftOfBossMode : public Component {
 public:
  BOOST_DESCRIBE_CLASS(GiftOfBossMode, (), (), (), ())
};

}  // namespace game
