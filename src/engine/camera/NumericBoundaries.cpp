#include "engine/camera/NumericBoundaries.h"

#include <limits>

namespace engine {
namespace {

constexpr float kFar = std::numeric_limits<float>::infinity();

float ClampAlong(float center, float half, float low, float high) {
  if (high - low < 2 * half) return (low + high) / 2;
  return std::clamp(center, low + half, high - half);
}

}  // namespace

Vec2 NumericBoundaries::Clamp(Vec2 center, Vec2 viewSize) const {
  return {ClampAlong(center.x, viewSize.x / 2, usesLeft ? LeftBoundary : -kFar,
                     usesRight ? RightBoundary : kFar),
          ClampAlong(center.y, viewSize.y / 2, usesBottom ? BottomBoundary : -kFar,
                     usesTop ? TopBoundary : kFar)};
}

}  // namespace engine
