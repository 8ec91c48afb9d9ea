#include "engine/ui/WorldLabel.h"

#include "engine/World.h"

namespace engine {
namespace {

constexpr float kViewHeight = 7.2f;  // world units on the screen; only the sharpness hangs on it

}  // namespace

const TextLayout& WorldLabel::Layout() const {
  layout_.Update(world(), text, *this, {});
  return layout_;
}

Affine WorldLabel::Pose() const {
  const float scale = characterSize / 10;
  return object().pose() * Affine{{scale, 0}, {0, scale}, {}};
}

// The text lies to the other side of its place than the spot that it is held at.
Rect WorldLabel::Area() const {
  const Vec2 size{Layout().naturalWidth(), Layout().height()};
  const Vec2 corner = -Scaled(FractionOf(align), size);
  return {corner, corner + size};
}

Rect WorldLabel::Bounds() const { return BoundsOf(Area(), Pose()); }

void WorldLabel::Draw(Painter& painter) {
  const float pixelsPerWorldUnit = world().services.device->ScreenSize().y / kViewHeight;
  Layout().Draw(painter, Pose(), Area(), pixelsPerWorldUnit * characterSize / 10);
}

}  // namespace engine
