/*
 * Plays a list of camera shots as a routine over many frames, moving the rig's object itself
 * meanwhile. `Play` notes the rig and the size and starts `Run`, which awaits one `Show` for each
 * shot and another for the way back. The natural end and `Stop` both pass through `Finish`, which
 * returns the camera and tells the listeners.
 */
#include "engine/camera/CameraCinematic.h"

#include <algorithm>
#include <vector>

#include "engine/World.h"

namespace engine {
namespace {

// One that does not leaves the size to whoever changes it meanwhile.
bool Zooms(const std::vector<CameraShot>& shots) {
  return std::ranges::any_of(
      shots, [](const CameraShot& shot) { return shot.orthographicSize.has_value(); });
}

}  // namespace

void CameraCinematic::Play() {
  if (isPlaying_) return;
  rig_ = world().FindFirst<CameraRig>();
  sizeBefore_ = rig_->camera().orthographicSize;
  rig_->Direct(true);
  isPlaying_ = true;
  StartRoutine(Run());
}

Routine CameraCinematic::Run() {
  for (const CameraShot& shot : shots) {
    if (shot.orthographicSize) rig_->ZoomTo(*shot.orthographicSize, shot.travelSeconds);
    const auto place = [target = shot.target] {
      return target ? std::optional(target->position()) : std::nullopt;
    };
    co_await Show(place, shot.travelSeconds, shot.holdSeconds);
  }
  if (Zooms(shots)) rig_->ZoomTo(sizeBefore_, returnSeconds);
  // The goal is asked for anew each frame, so the way back ends where the goal is by then.
  co_await Show([this] { return rig_->Goal(); }, returnSeconds, 0);
  Finish();
}

Routine CameraCinematic::Show(std::function<std::optional<Vec2>()> place, float travelSeconds,
                              float holdSeconds) {
  const Vec2 from = rig_->object().position();
  for (float time = 0; time < travelSeconds + holdSeconds; time += FrameTime()) {
    const std::optional<Vec2> to = place();
    if (!to) co_return;
    // After the travel this stays 1, so the camera keeps to a target that moves. With no travel
    // time the division is never reached.
    const float way = time < travelSeconds ? Eased(Ease::SineInOut, time / travelSeconds) : 1;
    rig_->object().SetPosition(Lerp(from, *to, way));
    co_await NextFrame();
  }
}

void CameraCinematic::Stop() {
  if (!isPlaying_) return;
  // Ends `Run` first, so that it cannot go on to call `Finish` a second time.
  StopRoutines();
  if (Zooms(shots)) rig_->ZoomTo(sizeBefore_);
  Finish();
}

void CameraCinematic::Finish() {
  isPlaying_ = false;
  rig_->Direct(false);
  rig_->CutToGoal();
  finished();
  whenFinished();
}

void CameraCinematic::WhenSwitchedOff() {
  if (!world().isClosing()) Stop();
}

}  // namespace engine
