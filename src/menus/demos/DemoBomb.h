/*
 * Gives a bomb on the demo stage its reactions to being switched on and to entering a trigger;
 * hiding it just switches its object off.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// A bomb of the bomber.
class DemoBomb final : public Component {
 public:
  void OnHide() { object().Switch(false); }

  void WhenSwitchedOn() override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(DemoBomb, (), (), (), ())
};

}  // namespace game
