#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// The clock of a level that must be won in time.
class UITimeCountdown : public Component {
 public:
  bool isReset = false;  // vanishes when the boss arrives
  bool isDone = false;

  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(UITimeCountdown, (), (isReset), (), ())
};

}  // namespace game
