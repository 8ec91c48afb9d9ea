#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"

namespace game {

// Barbed wire: it slows, and tears twice a second.
class Traps : public Component {
 public:
  void AtCreation() override { countdowm = LevelTime(); }
  void TriggerHeld(Collider& other) override;
  void TriggerLeft(Collider& other) override;

  BOOST_DESCRIBE_CLASS(Traps, (), (), (), ())

 private:
  float countdowm = 0;  // level time of the last hit
};

}  // namespace game
