/*
 * Shows the first page when switched on and swaps it for the second in ShowStep1; Step needs both
 * entries, or at() throws.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// A hint of two pages.
class TutorialCharacter : public Component {
 public:
  std::vector<Ref<SceneObject>> Step;

  void ShowStep1() {
    Step.at(0)->Switch(false);
    Step.at(1)->Switch(true);
  }

  void WhenSwitchedOn() override { Step.at(0)->Switch(true); }

  BOOST_DESCRIBE_CLASS(TutorialCharacter, (), (Step, ShowStep1), (), ())
};

}  // namespace game
