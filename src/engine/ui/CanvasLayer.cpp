/*
 * Walks the objects below a layer to draw them, and in the opposite order to find what a touch
 * meets, so that what is drawn last is found first. While drawing, the painter carries the Look
 * gathered so far and the clips of the parents. Both walks stop at an inactive object and where
 * another active layer takes over, which keeps an object from being drawn by two layers.
 */
#include "engine/ui/CanvasLayer.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/ShadedPainter.h"

namespace engine {
namespace {

void ChangeLook(const SceneObject& object, Look& look) {
  ForEachElement(object, [&look](const Element& element) { element.ChangeLook(look); });
}

// The rectangle that all below an object keeps within. An element that is switched off still clips:
// a scroll view is held still in that way.
const UiRect* ClipOf(const SceneObject& object) {
  for (const auto& component : object.components()) {
    if (!component->type().isElement) continue;
    const Element& element = static_cast<const Element&>(*component);
    if (element.Clips()) return &element.rect();
  }
  return nullptr;
}

}  // namespace

Look LookOf(const SceneObject& object) {
  Look look;
  // Looks add up from the top down: two groups of alpha 0.5, one inside the other, give 0.25.
  if (const Ref<SceneObject> parent = object.parent()) look = LookOf(*parent);
  ChangeLook(object, look);
  return look;
}

void CanvasLayer::Draw(Painter& painter) {
  const Ref<Canvas> canvas = object().FindInParents<Canvas>();
  if (!canvas || canvas->isHidden) return;
  ShadedPainter shaded(painter, room_);
  // The layer's own object is left out, since DrawFamily applies its look itself.
  if (const Ref<SceneObject> parent = object().parent()) shaded.look = LookOf(*parent);
  DrawFamily(object(), shaded);
}

void CanvasLayer::DrawFamily(const SceneObject& object, ShadedPainter& painter) const {
  if (!object.isActive() || IsElsewhere(object)) return;
  const Look lookAround = painter.look;
  ChangeLook(object, painter.look);
  for (const auto& component : object.components()) {
    // The layer is among these components, and drawing it here would start the walk again.
    if (!component->isActive() || component.get() == this) continue;
    CallGuarded(*component, "drawing", [&] {
      if (component->type().isElement) static_cast<Element&>(*component).Draw(painter);
      if (component->type().isDrawn) static_cast<Drawable&>(*component).Draw(painter);
    });
  }
  const UiRect* clip = ClipOf(object);
  // Pushed after the object's own components have drawn, so it clips what is below but not the
  // object itself.
  if (clip) painter.PushClip(BoundsOf(clip->Area(), object.pose()));
  for (int i = 0; i < object.childCount(); ++i) DrawFamily(*object.Child(i), painter);
  if (clip) painter.PopClip();
  // Without this, siblings drawn later would take on this object's look.
  painter.look = lookAround;
}

// Whether another layer draws the object.
bool CanvasLayer::IsElsewhere(const SceneObject& object) const {
  for (const auto& component : object.components())
    if (component->type().drawsFamily && component->isActive() && component.get() != this)
      return true;
  return false;
}

Rect CanvasLayer::Bounds() const {
  const Ref<Canvas> canvas = object().FindInParents<Canvas>();
  return canvas ? BoundsOf(canvas->rect().Area(), canvas->object().pose()) : Rect();
}

Ref<SceneObject> CanvasLayer::ObjectAt(Vec2 point) const {
  return takesTouches ? FindAt(object(), point) : nullptr;
}

SceneObject* CanvasLayer::FindAt(SceneObject& object, Vec2 point) const {
  if (!object.isActive() || IsElsewhere(object)) return nullptr;
  Look look;
  ChangeLook(object, look);
  // Hides the whole family from touches. isInteractable isn't asked here: such an object is still
  // found, and so covers what lies behind.
  if (!look.blocksTouches) return nullptr;
  const UiRect* clip = ClipOf(object);
  if (!clip || clip->Contains(point))
    for (int i = object.childCount() - 1; i >= 0; --i)
      if (SceneObject* found = FindAt(*object.Child(i), point)) return found;
  bool isHit = false;
  ForEachElement(object, [&](const Element& element) {
    isHit = isHit || (element.AcceptsTouches() && element.rect().Contains(point));
  });
  return isHit ? &object : nullptr;
}

}  // namespace engine
