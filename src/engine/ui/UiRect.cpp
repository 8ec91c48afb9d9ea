/*
 * Works out an element's rectangle from that of its parent and keeps the object at the same
 * distance from its anchor when the parent changes. Lengths are asked for anew each time, up
 * through the parents as long as a side stretches. The anchor is remembered instead, so whatever
 * reads or sets a position by it calls Arrange first.
 */
#include "engine/ui/UiRect.h"

#include <utility>

#include "engine/SceneObject.h"
#include "engine/ui/Element.h"

namespace engine {
namespace {

// The largest wish of the elements on an object.
float Preferred(const SceneObject& object, float (Element::*wish)() const) {
  // Starting from 0 gives an object without elements no length.
  float largest = 0;
  for (const auto& component : object.components())
    if (component->type().isElement)
      largest = std::max(largest, (static_cast<const Element&>(*component).*wish)());
  return largest;
}

}  // namespace

UiRect& UiRect::Of(SceneObject& object) {
  const Ref<UiRect> rect = object.Find<UiRect>();
  return rect ? *rect : object.Add<UiRect>();
}

const UiRect* UiRect::Above() const {
  const Ref<SceneObject> parent = object().parent();
  return parent ? parent->Find<UiRect>().get() : nullptr;
}

float UiRect::Width() const {
  // With a parent 400 wide, anchors from 0.25 to 0.75 and a size of -20, the width is 400 * 0.5 -
  // 20 = 180.
  if (StretchesAcross()) {
    const UiRect* above = Above();
    return (above ? above->Width() * (anchors.max.x - anchors.min.x) : 0) + size.x;
  }
  return size.x > 0 ? size.x : Preferred(object(), &Element::PreferredWidth);
}

float UiRect::Height() const {
  if (StretchesUp()) {
    const UiRect* above = Above();
    return (above ? above->Height() * (anchors.max.y - anchors.min.y) : 0) + size.y;
  }
  return size.y > 0 ? size.y : Preferred(object(), &Element::PreferredHeight);
}

Rect UiRect::Area() const {
  const Vec2 size = Size();
  const Vec2 corner = -Scaled(Pivot(), size);
  return {corner, corner + size};
}

bool UiRect::Contains(Vec2 world) const {
  return Area().Contains(object().pose().Inverse().Point(world));
}

void UiRect::Arrange() {
  const UiRect* above = Above();
  if (!above) return;
  const Rect area = above->Area();
  const Vec2 pivot = Pivot();
  // Where the anchors span a length, the pivot also picks the point between them.
  const Vec2 fraction{Lerp(anchors.min.x, anchors.max.x, pivot.x),
                      Lerp(anchors.min.y, anchors.max.y, pivot.y)};
  const Vec2 anchor = area.min + Scaled(fraction, area.Size());
  // Before the first call the old anchor is zero, so the place from the scene file counts as the
  // way from the anchor.
  const Vec2 old = std::exchange(anchor_, anchor);
  // An object that moved to another parent stays where it was put.
  const SceneObject* parent = &above->object();
  const bool isNewParent = parent_ && parent_ != parent;
  parent_ = parent;
  if (!isNewParent) object().SetLocalPosition(object().localPosition() - old + anchor);
}

Vec2 UiRect::anchoredPosition() {
  Arrange();
  return object().localPosition() - anchor_;
}

void UiRect::SetAnchoredPosition(Vec2 position) {
  Arrange();
  object().SetLocalPosition(anchor_ + position);
}

Tween UiRect::MoveTo(Vec2 anchoredPosition, float seconds) {
  Arrange();
  return Tween::MoveLocal(object(), anchor_ + anchoredPosition, seconds);
}

}  // namespace engine
