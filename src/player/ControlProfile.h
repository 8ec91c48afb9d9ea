#pragma once

#include <array>

#include "core/persistence/BaseProfileDataType.h"
#include "player/EControl.h"

namespace game {

// Where the player has put the controls on the screen. Places are percentages of the free room,
// from the bottom and from the side where the control belongs.
class ControlProfile {
 public:
  ControlProfile();
  Vec2 GetPosOption(EControl control, EOptionControl option) const;
  void SetOption(EControl control, EOptionControl option, Vec2 place);
  void Reset(EControl control);

 private:
  struct SavedPlace {
    FloatProfileData x;
    FloatProfileData y;
  };
  using Layout = std::array<SavedPlace, 2>;  // by EOptionControl
  static SavedPlace Load(EControl control, EOptionControl option);

  std::array<Layout, 3> controls_;
};

}  // namespace game
