/*
 * Eases a depth up while pressed and down after release, and shades and shrinks the look by it.
 * Switching off resets both at once.
 */
#include "engine/ui/Pressable.h"

#include "engine/World.h"

namespace engine {
namespace {

constexpr float kPressTime = 0.06f;  // s
constexpr float kShrinkage = 0.07f;  // at full depth
constexpr Color kShade{0.85f, 0.85f, 0.9f, 1};
constexpr Color kDull{0.5f, 0.5f, 0.55f, 1};

}  // namespace

void Pressable::EachFrame() {
  const float step = kFrameTime / kPressTime;
  depth_ = Clamp01(depth_ + (isPressed_ ? step : -step));
}

void Pressable::WhenSwitchedOff() {
  isPressed_ = false;
  depth_ = 0;
}

void Pressable::ChangeLook(Look& look) const {
  if (!interactable) look.tint = look.tint * kDull;
  if (depth_ == 0) return;
  look.tint = look.tint * Lerp(Color(), kShade, depth_);
  const float scale = 1 - kShrinkage * depth_;
  const Vec2 center = object().pose().Point(rect().Area().Center());
  // The shift keeps the center in place: at 100 with scale 0.93, 93 + 7 is 100 again.
  look.map = look.map * Affine{{scale, 0}, {0, scale}, center * (1 - scale)};
}

}  // namespace engine
