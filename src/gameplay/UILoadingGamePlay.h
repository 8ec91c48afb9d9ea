#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Marks the loading panel of a play scene.
class UILoadingGamePlay : public Component {
 public:
  BOOST_DESCRIBE_CLASS(UILoadingGamePlay, (), (), (), ())
};

}  // namespace game
