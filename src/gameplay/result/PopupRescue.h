#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Offers to go on after a death. The scene stands still as long as its object is active.
class PopupRescue : public Component {
 public:
  void Show();
  void Cancel();  // he rather loses

  BOOST_DESCRIBE_CLASS(PopupRescue, (), (Cancel), (), ())
};

}  // namespace game
