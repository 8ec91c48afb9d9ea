#pragma once

#include "core/persistence/ProfileManager.h"
#include "engine/ui/TouchControl.h"
#include "player/ControlProfile.h"

namespace game {

// Puts the stick or button of its object where the player wants it.
class ControlOptionValue : public Component {
 public:
  EControl control{};
  EOptionControl option{};

  void WhenSwitchedOn() override {
    object().Find<TouchControl>()->spacing =
        ProfileManager::controlProfile->GetPosOption(control, option);
  }

  BOOST_DESCRIBE_CLASS(ControlOptionValue, (), (control, option), (), ())
};

}  // namespace game
