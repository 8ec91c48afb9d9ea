/*
 * Fits a canvas to the view of its camera and lays out what stands below it. The canvas's own
 * size, scale and place are set first, since the elements below are arranged within its rectangle.
 * While it is switched on, it is listed with Interface.
 */
#include "engine/ui/Canvas.h"

#include "engine/World.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Interface.h"

namespace engine {
namespace {

constexpr float kViewHeight = 7.2f;  // world units, where there is no camera

// Parents come before children, and an inactive object ends the walk for its whole family.
void ArrangeFamily(const SceneObject& object) {
  if (!object.isActive()) return;
  if (const Ref<UiRect> rect = object.Find<UiRect>()) rect->Arrange();
  ForEachElement(object, [](Element& element) {
    CallGuarded(element, "arranging", [&] { element.Arrange(); });
  });
  for (int i = 0; i < object.childCount(); ++i) ArrangeFamily(*object.Child(i));
}

}  // namespace

void Canvas::AtCreation() {
  object().RunWhileHeld(true);
  rect();  // nothing may be added while a picture is taken
}

void Canvas::WhenSwitchedOn() {
  world().Get<Interface>().Add(*this);
  world().Get<Fingers>();  // from now on, touches are looked at
}

void Canvas::WhenSwitchedOff() { world().Get<Interface>().Remove(*this); }

void Canvas::Arrange() {
  const Ref<Camera> view = camera ? camera : Camera::Main();
  const Vec2 screen = world().services.device->ScreenSize();
  const Vec2 viewSize = view ? view->ViewSize() : Vec2{screen.x / screen.y, 1} * kViewHeight;
  // A view 12.8 by 7.2 gives a scale of 0.01 and a rectangle of 1280 by 720.
  const float scale = viewSize.y / kHeight;
  rect().size = viewSize / scale;
  object().SetLocalScale({scale, scale});
  if (view) {
    object().SetRotation(view->object().rotation());
    object().SetPosition(view->Center());
  }
  ArrangeFamily(object());
}

Vec2 Canvas::PointAt(Vec2 pixels) const {
  const Vec2 screen = world().services.device->ScreenSize();
  // The middle of the screen becomes 0 and pixel (0, 0) becomes (-0.5, -0.5), as shares of the
  // size that Arrange has set.
  const Vec2 fromCenter = {pixels.x / screen.x - 0.5f, pixels.y / screen.y - 0.5f};
  return object().pose().Point(Scaled(fromCenter, rect().size));
}

}  // namespace engine
