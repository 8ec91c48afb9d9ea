/*
 * Gives derived layouts their padded room and sets a child into its part of it.
 */
#include "engine/ui/Layout.h"

namespace engine {

Rect Layout::Room() const {
  const Rect area = rect().Area();
  return {area.min + Vec2{padding.left, padding.bottom},
          area.max - Vec2{padding.right, padding.top}};
}

void Layout::Place(UiRect& child, const Rect& part) const {
  // First, since arranging may change the child's size, which is read next.
  child.Arrange();
  const Rect area = child.Area();
  const Vec2 free = part.Size() - area.Size();
  Vec2 corner = part.min + Scaled(FractionOf(align), free);
  // Mirrored across the rectangle: from 0 to 100, a child 20 wide at 10 moves to 70.
  if (isMirrored) corner.x = rect().Area().min.x + rect().Area().max.x - corner.x - area.Size().x;
  child.object().SetLocalPosition(corner - area.min);
}

}  // namespace engine
