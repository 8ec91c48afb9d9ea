#pragma once

#include <array>

#include "player/OptionControlProfile.h"

namespace game {

// Where the player has put the controls on the screen, in each of the layouts.
class ControlProfile {
 public:
  ControlProfile();
  Vec2 GetPosOption(EControl control, EOptionControl option) const;
  void SetOption(EControl control, EOptionControl option, Vec2 place);
  void Reset(EControl control);

 private:
  std::array<OptionControlProfile, 3> controls;  // by EControl
};

}  // namespace game
