/*
 * Moves the cover toward 1 or 0 from frame to frame, draws it as a sprite over the main camera's
 * view, and raises an event once the end is reached.
 */
#include "engine/camera/CameraTransitions.h"

#include "engine/World.h"
#include "engine/draw/Camera.h"
#include "engine/motion/Smoothing.h"

namespace engine {

void CameraTransitions::Exit() { phase_ = Phase::Exiting; }

void CameraTransitions::Enter() {
  phase_ = Phase::Entering;
  cover_ = 1;
}

void CameraTransitions::AfterUpdates() {
  if (phase_ == Phase::Rest || object().IsHeld()) return;
  const bool isExit = phase_ == Phase::Exiting;
  const float end = isExit ? 1 : 0;
  const float seconds = isExit ? exitSeconds : enterSeconds;
  cover_ = seconds > 0 ? MovedToward(cover_, end, FrameTime() / seconds) : end;
  if (cover_ != end) return;
  // The phase is at rest before the event is raised, so a handler may start the next transition
  // without having it overwritten.
  phase_ = Phase::Rest;
  (isExit ? exitEnded : enterEnded)();
}

Rect CameraTransitions::Bounds() const {
  const Ref<Camera> camera = Camera::Main();
  return camera && cover_ > 0 ? camera->View() : Rect{};
}

void CameraTransitions::Draw(Painter& painter) {
  const Rect view = Bounds();
  painter.DrawSprite({.size = view.Size()}, Affine::Of(view.Center(), 0, {1, 1}),
                     color.WithAlpha(color.a * cover_));
}

}  // namespace engine
