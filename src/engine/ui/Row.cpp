/*
 * Places the children at their own widths and the room's full height, and reports the size they
 * need with padding.
 */
#include "engine/ui/Row.h"

namespace engine {

void Row::Arrange() {
  const Rect room = Room();
  // Negative when the children are too wide; at the left end they then stick out to the right.
  const float free = rect().Width() - PreferredWidth();
  float left = room.min.x + free * FractionOf(align).x;
  ForEachChild([&](UiRect& child) {
    const float right = left + child.Width();
    Place(child, {{left, room.min.y}, {right, room.max.y}});
    left = right + spacing;
  });
}

float Row::PreferredWidth() const {
  // Each child adds a spacing, one too many: widths 10 and 20 with spacing 5 give -5 + 15 + 25 =
  // 35.
  float width = -spacing;
  ForEachChild([&](const UiRect& child) { width += child.Width() + spacing; });
  return std::max(width, 0.0f) + padding.left + padding.right;
}

float Row::PreferredHeight() const {
  float height = 0;
  ForEachChild([&](const UiRect& child) {
    if (!child.StretchesUp()) height = std::max(height, child.Height());
  });
  return height + padding.bottom + padding.top;
}

}  // namespace engine
