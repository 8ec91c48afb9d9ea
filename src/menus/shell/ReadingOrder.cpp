/*
 * Turns a scene's layout around when the language reads from the right. On creation a component
 * compares that direction with the one it was laid out for and, if they differ, walks through its
 * children, mirroring places, text alignment, image fill and layouts.
 */
#include "menus/shell/ReadingOrder.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layout.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

Spot Mirrored(Spot spot) {
  // Spots are numbered in rows of three, so only the column changes: 3 becomes 5, 4 stays and 5
  // becomes 3.
  const int column = static_cast<int>(spot) % 3;
  return static_cast<Spot>(static_cast<int>(spot) + 2 - 2 * column);
}

Fill Mirrored(Fill fill) {
  if (fill == Fill::FromLeft) return Fill::FromRight;
  return fill == Fill::FromRight ? Fill::FromLeft : fill;
}

void MirrorPlace(SceneObject& object) {
  if (object.tag == "Points") object.SetLocalScale(Scaled(object.localScale(), {-1, 1}));
  const Ref<UiRect> rect = object.Find<UiRect>();
  if (!rect) return object.SetLocalPosition(Scaled(object.localPosition(), {-1, 1}));

  const Vec2 place = rect->anchoredPosition();
  const Anchors anchors = rect->anchors;
  // Works from the copy, as each end needs the other's old value: anchors from 0 to 0.25 become
  // 0.75 to 1.
  rect->anchors.min.x = 1 - anchors.max.x;
  rect->anchors.max.x = 1 - anchors.min.x;
  if (rect->pivot) rect->pivot->x = 1 - rect->pivot->x;
  rect->SetAnchoredPosition({-place.x, place.y});
}

void MirrorContent(SceneObject& object) {
  if (const Ref<Label> label = object.Find<Label>()) label->align = Mirrored(label->align);
  if (const Ref<Image> image = object.Find<Image>()) image->fill = Mirrored(image->fill);
  if (const Ref<Layout> layout = object.Find<Layout>()) layout->isMirrored = true;
  for (int i = 0; i < object.childCount(); ++i) {
    SceneObject& child = *object.Child(i);
    MirrorPlace(child);
    // The child's place has been turned above in either case; one with its own `ReadingOrder`
    // decides about its content itself, which would otherwise be handled twice.
    if (!child.Find<ReadingOrder>()) MirrorContent(child);
  }
}

}  // namespace

bool ReadingOrder::IsFromRight() { return Localization::language == Language::Persian; }

void ReadingOrder::Follow(SceneObject& object) {
  if (IsFromRight() && object.tag == "Points") MirrorPlace(object);
}

void ReadingOrder::PlaceAcross(UiRect& rect, float x) {
  rect.SetAnchoredPosition({Across(x), rect.anchoredPosition().y});
}

void ReadingOrder::AtCreation() {
  if (follows && IsFromRight() != isLaidOutFromRight) MirrorContent(object());
}

}  // namespace game
