#pragma once

namespace game::devil {

// One step of a combo: what the devil begins, where he flies, and what he waits for once there.
struct ComboStep {
  enum Act { kGoesOn, kRuns, kLunges, kSlams, kFires };
  enum Goal { kLeftEdge, kRightEdge, kAtPlayer, kPastPlayer, kTopOfView, kOverPlayer, kRoad };
  enum Wait { kNothing, kStrike, kClipEnd };
  enum Pace { kUsual, kDive };

  Act act;
  Goal goal;
  Wait wait = kNothing;
  Pace pace = kUsual;
};

using enum ComboStep::Act;
using enum ComboStep::Goal;
using enum ComboStep::Wait;
using enum ComboStep::Pace;

// A lunge from each side.
inline constexpr ComboStep kCombo1[] = {
    {kRuns, kLeftEdge},  {kLunges, kAtPlayer}, {kGoesOn, kPastPlayer, kClipEnd},
    {kRuns, kRightEdge}, {kLunges, kAtPlayer}, {kGoesOn, kPastPlayer, kClipEnd},
    {kRuns, kLeftEdge},
};
// A drop from the sky.
inline constexpr ComboStep kCombo2[] = {
    {kRuns, kTopOfView},
    {kSlams, kOverPlayer, kStrike, kDive},
    {kGoesOn, kRoad, kClipEnd, kDive},
};
// Across the arena and back, firing.
inline constexpr ComboStep kCombo3[] = {
    {kRuns, kRightEdge},
    {kFires, kLeftEdge, kClipEnd},
    {kFires, kRightEdge, kClipEnd},
};
// A lunge, then the drop.
inline constexpr ComboStep kCombo1_2[] = {
    {kRuns, kLeftEdge},
    {kLunges, kAtPlayer},
    {kGoesOn, kPastPlayer, kClipEnd},
    {kRuns, kTopOfView, kNothing, kDive},
    {kSlams, kOverPlayer, kStrike, kDive},
    {kGoesOn, kRoad, kClipEnd, kDive},
    {kRuns, kRightEdge},
};

}  // namespace game::devil
