/*
 * Switches a list of objects off while its own object is on, and back on afterwards.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"

namespace game {

// Hides others for as long as its object is shown.
class InPlaceOf : public Component {
 public:
  std::vector<Ref<SceneObject>> others;

  void WhenSwitchedOn() override {
    // Remembers only what was on, so objects that were already off stay off later.
    for (const Ref<SceneObject>& other : others)
      if (other->isSwitchedOn()) hidden_.push_back(other);
    for (const Ref<SceneObject>& other : hidden_) other->Switch(false);
  }
  void WhenSwitchedOff() override {
    // Empties the list first, so the next showing starts afresh.
    for (const Ref<SceneObject>& other : std::exchange(hidden_, {}))
      if (other) other->Switch(true);
  }

  BOOST_DESCRIBE_CLASS(InPlaceOf, (), (others), (), ())

 private:
  std::vector<Ref<SceneObject>> hidden_;
};

}  // namespace game
