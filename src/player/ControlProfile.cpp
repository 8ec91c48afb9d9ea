/*
 * Hands each request to the saved places of the layout it names.
 */
#include "player/ControlProfile.h"

#include "core/MakeArray.h"

namespace game {

// Each layout is built with its own index as its EControl, so the casts below find the right one.
// A value beyond the three makes at() throw.
ControlProfile::ControlProfile()
    : controls(MakeArray<3>(
          [](int control) { return OptionControlProfile(static_cast<EControl>(control)); })) {}

Vec2 ControlProfile::GetPosOption(EControl control, EOptionControl option) const {
  return controls.at(static_cast<size_t>(control)).GetOptionPos(option);
}

void ControlProfile::SetOption(EControl control, EOptionControl option, Vec2 place) {
  controls.at(static_cast<size_t>(control)).SetOptionPos(option, place);
}

void ControlProfile::Reset(EControl control) { controls.at(static_cast<size_t>(control)).Reset(); }

}  // namespace game
