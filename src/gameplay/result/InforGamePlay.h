#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "player/controls/ControllerSetting.h"

namespace game {

// The pause panel. The scene stands still as long as its object is active.
class InforGamePlay : public Component {
 public:
  Ref<ControllerSetting> control;  // covers it while it is open

  void Init();
  void Show();
  void OnContinue();

  BOOST_DESCRIBE_CLASS(InforGamePlay, (), (control, OnContinue), (), ())
};

}  // namespace game
