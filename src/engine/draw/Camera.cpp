/*
 * Converts between world, view and screen points for a camera, and keeps the camera listed in
 * Drawing while it is switched on, which is where Main looks for it. The conversions in both
 * directions rest on WorldToView.
 */
#include "engine/draw/Camera.h"

#include <algorithm>

#include "engine/World.h"
#include "engine/draw/Drawing.h"

namespace engine {

Ref<Camera> Camera::Main() {
  const std::vector<Camera*>& cameras = World::Current().Get<Drawing>().cameras();
  const auto first =
      std::min_element(cameras.begin(), cameras.end(),
                       [](const Camera* a, const Camera* b) { return a->order < b->order; });
  return first == cameras.end() ? nullptr : *first;
}

Vec2 Camera::ViewSize() const {
  const Vec2 pixels = Scaled(world().services.device->ScreenSize(), part.Size());
  const float height = 2 * orthographicSize;
  return {height * pixels.x / pixels.y, height};
}

Vec2 Camera::Center() const { return object().position() + shake; }

Rect Camera::View() const { return BoundsOf({{0, 0}, {1, 1}}, WorldToView().Inverse()); }

// The inverse puts the center at (0, 0) and the edges at 0.5 to each side; the shift then moves
// the bottom left corner to (0, 0).
Affine Camera::WorldToView() const {
  const Affine centered = Affine::Of(Center(), object().rotation(), ViewSize()).Inverse();
  return Affine{{1, 0}, {0, 1}, {0.5f, 0.5f}} * centered;
}

Vec2 Camera::WorldToScreen(Vec2 world) const {
  const Vec2 onScreen = part.min + Scaled(WorldToView(world), part.Size());
  return Scaled(onScreen, this->world().services.device->ScreenSize());
}

Vec2 Camera::ScreenToWorld(Vec2 pixels) const {
  const Vec2 screen = world().services.device->ScreenSize();
  const Vec2 onScreen{pixels.x / screen.x, pixels.y / screen.y};
  const Vec2 inPart = onScreen - part.min;
  return ViewToWorld({inPart.x / part.Size().x, inPart.y / part.Size().y});
}

void Camera::WhenSwitchedOn() { world().Get<Drawing>().Add(*this); }

void Camera::WhenSwitchedOff() { world().Get<Drawing>().Remove(*this); }

}  // namespace engine
