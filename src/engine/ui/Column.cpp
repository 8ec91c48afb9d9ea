/*
 * Stacks child rectangles downwards and measures the size they need together.
 */
#include "engine/ui/Column.h"

namespace engine {

void Column::Arrange() {
  const Rect room = Room();
  const float free = rect().Height() - PreferredHeight();
  // With 40 units free and a fraction of 0.5, the first child starts 20 below the top of the room.
  float top = room.max.y - free * (1 - FractionOf(align).y);
  ForEachChild([&](UiRect& child) {
    const float bottom = top - child.Height();
    Place(child, {{room.min.x, bottom}, {room.max.x, top}});
    top = bottom - spacing;
  });
}

float Column::PreferredWidth() const {
  float width = 0;
  ForEachChild([&](const UiRect& child) {
    if (!child.StretchesAcross()) width = std::max(width, child.Width());
  });
  return width + padding.left + padding.right;
}

float Column::PreferredHeight() const {
  // There is one gap fewer than children: three of height 10 with spacing 5 make 40.
  float height = -spacing;
  ForEachChild([&](const UiRect& child) { height += child.Height() + spacing; });
  return std::max(height, 0.0f) + padding.bottom + padding.top;
}

}  // namespace engine
