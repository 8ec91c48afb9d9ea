/*
 * Frames a boss's fight and tells where its walls are. Show stores the bounds for a 16:9 screen in
 * one shared component on the camera's object, which later calls reuse; until then Bounds and
 * Sides answer from the camera alone.
 */
#include "level/camera/Arena.h"

#include <algorithm>

#include "engine/SceneObject.h"
#include "level/camera/CameraController.h"

namespace game {

Ref<Arena> Arena::shown_;

void Arena::Show(Vec2 foot, float viewSize, float seconds) {
  constexpr float kUsualScreen = 16.0f / 9;
  constexpr float kToGround = 0.6f;  // of what a narrow screen shows more: above the controls
  CameraController& camera = LevelCamera();
  if (!shown_) shown_ = camera.object().Add<Arena>();
  const Vec2 half{viewSize * kUsualScreen, viewSize};
  shown_->bounds_ = Rect::Around(foot + Vec2{0, half.y}, 2 * half);

  const auto [halfWidth, halfHeight] = camera.Size();
  // A narrower screen needs a larger view to show the full width. At 4:3, a size of 3.6 becomes
  // 6.4 / 1.333 = 4.8, and the bottom drops by 0.6 * 2 * 1.2 = 1.44 units.
  const float size = std::max(viewSize, half.x * halfHeight / halfWidth);
  const float bottom = foot.y - kToGround * 2 * (size - viewSize);
  camera.SetBoundaries({.top = bottom + 2 * size, .bottom = bottom});
  camera.rig->ZoomTo(size, seconds);
}

Rect Arena::Bounds() {
  if (shown_) return shown_->bounds_;
  const ViewPos& view = LevelCamera().viewPos;
  return {{view.minX, view.minY}, {view.maxX, view.maxY}};
}

std::pair<float, float> Arena::Sides() {
  constexpr float kFromEdge = 0.5f;  // units: the soldier is seen whole
  const CameraController& camera = LevelCamera();
  const float left = camera.LeftCamera(), right = camera.RightCamera();
  if (!shown_) return {left, right};
  const auto [min, max] = shown_->bounds_;
  // The wider of two limits wins: with the boundary at -3, the arena's edge at -6.4 and the view's
  // at -5, the left side is -4.5.
  return {std::min(left, std::max(min.x, camera.viewPos.minX) + kFromEdge),
          std::max(right, std::min(max.x, camera.viewPos.maxX) - kFromEdge)};
}

}  // namespace game
