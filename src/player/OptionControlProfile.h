#pragma once

#include <array>

#include "core/persistence/BaseProfileDataType.h"
#include "player/EControl.h"

namespace game {

// Where the player has put the controls of one layout. Places are percentages of the free room,
// from the bottom and from the side where the control belongs.
class OptionControlProfile {
 public:
  explicit OptionControlProfile(EControl control);
  Vec2 GetOptionPos(EOptionControl option) const;
  void SetOptionPos(EOptionControl option, Vec2 place);
  void Reset();

 private:
  EControl idControl;
  std::array<FloatProfileData, 2> optionPosX, optionPosY;  // by EOptionControl
};

}  // namespace game
