#pragma once

#include <boost/describe/class.hpp>
#include <cmath>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// Shows its object for a while each time it is asked to.
class DisableForSeconds : public Component {
 public:
  float timeDisable = 0;  // s, rounded up to half seconds

  void StartCountdown() {
    constexpr float kTick = 0.5f;  // s
    object().Switch(true);
    StopRoutines();
    After(kTick * std::max(1.0f, std::ceil(timeDisable / kTick)),
          [this] { object().Switch(false); });
  }

  BOOST_DESCRIBE_CLASS(DisableForSeconds, (), (timeDisable, StartCountdown), (), ())
};

}  // namespace game
