#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/ui/Image.h"

namespace game {

// Pages that lie over the game one after the other. It fades away after the last.
class PauseTutorial : public Component {
 public:
  std::vector<Ref<SceneObject>> StepObj;
  int Step = 0;
  bool completed = false;  // it turns no pages
  Ref<Image> background;

  void NextStep();

  void WhenSwitchedOn() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PauseTutorial, (), (StepObj, completed, background, NextStep), (), ())
};

}  // namespace game
