#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/physics/Collider.h"

namespace game {

// Slows whoever wades in it, and hurts him every second.
class Trap1 : public Component {
 public:
  static constexpr float kSlowing = 0.3f;

  float DAMAGE = 25;

  void TriggerEntered(Collider& other) override;
  void TriggerHeld(Collider& other) override;
  void TriggerLeft(Collider& other) override;

  BOOST_DESCRIBE_CLASS(Trap1, (), (DAMAGE), (), ())

 private:
  float timeDamage = 0;  // s since the last hit
};

}  // namespace game
