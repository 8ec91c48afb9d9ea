/*
 * Limits a view's center to the rectangle that the boundary fields give once the holds are laid
 * over them. Holds are weak pointers read afresh each time, so a keeper's change or release shows
 * at the next call.
 */
#include "engine/camera/NumericBoundaries.h"

#include <algorithm>
#include <limits>

namespace engine {
namespace {

constexpr float kFar = std::numeric_limits<float>::infinity();

float ClampAlong(float center, float half, float low, float high) {
  // Without this, std::clamp would get a low limit above the high one. Between -10 and 10, a view
  // 8 wide with its center at 9 goes to 6. An infinite side never makes the range too small.
  if (high - low < 2 * half) return (low + high) / 2;
  return std::clamp(center, low + half, high - half);
}

}  // namespace

ViewHold NumericBoundaries::Hold(const ViewSides& sides) {
  std::erase_if(holds_, [](const auto& hold) { return hold.expired(); });
  const auto hold = std::make_shared<ViewSides>(sides);
  holds_.push_back(hold);
  return hold;
}

bool NumericBoundaries::IsHeld() const {
  return std::ranges::any_of(holds_, [](const auto& hold) { return !hold.expired(); });
}

Rect NumericBoundaries::InForce() const {
  Rect view{{LeftBoundary, BottomBoundary}, {RightBoundary, TopBoundary}};
  for (const auto& hold : holds_) {
    const std::shared_ptr<const ViewSides> sides = hold.lock();
    if (!sides) continue;
    view = {{sides->left.value_or(view.min.x), sides->bottom.value_or(view.min.y)},
            {sides->right.value_or(view.max.x), sides->top.value_or(view.max.y)}};
  }
  return view;
}

Vec2 NumericBoundaries::Clamp(Vec2 center, Vec2 viewSize) const {
  const auto [min, max] = InForce();
  return {ClampAlong(center.x, viewSize.x / 2, usesLeft ? min.x : -kFar, usesRight ? max.x : kFar),
          ClampAlong(center.y, viewSize.y / 2, usesBottom ? min.y : -kFar, usesTop ? max.y : kFar)};
}

}  // namespace engine
