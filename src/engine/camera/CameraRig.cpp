/*
 * Moves the object toward the place where the view should stand, one step a frame. AfterUpdates
 * first advances target weights, zoom and shakes, then Follow smooths the way to Goal, which
 * averages the targets and clamps the result. Follow carries its smoothing velocity and last real
 * speed from frame to frame, so CutToGoal clears both. Zoom and shake write to the camera, not to
 * the object, and go on while the rig is directed.
 */
#include "engine/camera/CameraRig.h"

#include <algorithm>

#include "engine/World.h"
#include "engine/motion/Smoothing.h"

namespace engine {
namespace {

// A boundary that moves slower than this is never overstepped; one that jumps is reached smoothly.
constexpr float kBoundaryPush = 5;  // units a second
// A view that is let go of far behind its target catches up without a jerk.
constexpr float kFastest = 15;    // units a second, across
constexpr float kGathering = 60;  // units a second, each second; it may brake harder

// Each part stays within -1 and 1, being half the sum of two waves. Their uneven rates make the
// whole pattern repeat only after ten turns.
Vec2 Wobble(float turns) {
  const float angle = turns * 2 * kPi;
  return {(std::sin(angle) + std::sin(1.7f * angle)) / 2,
          (std::cos(1.2f * angle) + std::sin(2.1f * angle)) / 2};
}

}  // namespace

void CameraRig::AtCreation() {
  camera_ = object().Find<Camera>();
  boundaries_ = object().Find<NumericBoundaries>();
}

void CameraRig::AddTarget(Ref<SceneObject> object, Vec2 influence, float seconds, Vec2 offset) {
  // Adding an object again replaces its entry, so it moves to the end of the list and its weight
  // starts over. With 0.5 seconds, the weight starts at 0 and gains 2 a second.
  std::erase_if(targets_, [&](const Target& target) { return target.object == object; });
  targets_.push_back({std::move(object), influence, offset, seconds > 0 ? 0.0f : 1.0f,
                      seconds > 0 ? 1 / seconds : 0});
}

// The target only starts to fade here; AdvanceTargets drops it at weight 0. The floor of
// kFrameTime avoids a division by 0.
void CameraRig::RemoveTarget(const Ref<SceneObject>& object, float seconds) {
  for (Target& target : targets_)
    if (target.object == object) target.gain = -1 / std::max(seconds, kFrameTime);
}

Ref<SceneObject> CameraRig::FirstTarget() const {
  return targets_.empty() ? nullptr : targets_.front().object;
}

Vec2 CameraRig::Clamp(Vec2 center) const {
  return boundaries_ ? boundaries_->Clamp(center, camera_->ViewSize()) : center;
}

// Dividing by the total makes an average on each axis: x at 0 with weight 1 and x at 10 with
// weight 0.5 give 5 / 1.5, about 3.3. An axis without influence keeps the object's own place.
Vec2 CameraRig::Goal() const {
  Vec2 sum, total;
  for (const Target& target : targets_) {
    if (!target.object) continue;
    const Vec2 influence = target.influence * target.weight;
    sum += Scaled(target.object->position() + target.offset, influence);
    total += influence;
  }
  const Vec2 place = object().position();
  const Vec2 offset = followOffset + lean;
  return Clamp({total.x > 0 ? sum.x / total.x + offset.x : place.x,
                total.y > 0 ? sum.y / total.y + offset.y : place.y});
}

void CameraRig::CutToGoal() {
  velocity_ = speed_ = {};
  object().SetPosition(Goal());
}

void CameraRig::ZoomTo(float size, float seconds, Ease ease) {
  zoom_ = {camera_->orthographicSize, size, seconds, 0, ease};
  // AdvanceZoom skips a zoom without length, so the size is set here.
  if (seconds <= 0) camera_->orthographicSize = size;
}

void CameraRig::ZoomBy(float amount, float seconds, Ease ease) {
  ZoomTo(camera_->orthographicSize + amount, seconds, ease);
}

void CameraRig::Shake(int preset) {
  shakesLeft_.resize(shakePresets.size());
  shakesLeft_.at(preset) = shakePresets.at(preset).seconds;
}

void CameraRig::AfterUpdates() {
  if (object().IsHeld()) return;
  AdvanceTargets();
  AdvanceZoom();
  AdvanceShakes();
  if (!isDirected_) Follow();
}

void CameraRig::AdvanceTargets() {
  for (Target& target : targets_)
    target.weight = Clamp01(target.weight + target.gain * FrameTime());
  std::erase_if(targets_, [](const Target& target) {
    return !target.object || (target.gain < 0 && target.weight <= 0);
  });
}

void CameraRig::AdvanceZoom() {
  if (zoom_.elapsed >= zoom_.seconds) return;
  zoom_.elapsed += FrameTime();
  camera_->orthographicSize =
      Lerp(zoom_.from, zoom_.to, Eased(zoom_.ease, Clamp01(zoom_.elapsed / zoom_.seconds)));
}

void CameraRig::AdvanceShakes() {
  camera_->shake = {};
  for (size_t i = 0; i < shakesLeft_.size(); ++i) {
    shakesLeft_[i] = std::max(0.0f, shakesLeft_[i] - FrameTime());
    const ShakePreset& preset = shakePresets[i];
    const float left = shakesLeft_[i] / preset.seconds;
    // Squaring what is left fades it quickly: at half the time, a quarter of the strength remains.
    camera_->shake += Scaled(preset.strength, Wobble(LevelTime() * preset.speed)) * left * left;
  }
}

void CameraRig::Follow() {
  // The speeds below are distances divided by the frame time.
  if (FrameTime() == 0) return;
  const Vec2 from = object().position();
  const Vec2 goal = Goal();
  Vec2 place{MovedToward(from.x, Smoothed(from.x, goal.x, velocity_.x, followTime.x),
                         kFastest * FrameTime()),
             Smoothed(from.y, goal.y, velocity_.y, followTime.y)};
  velocity_.x = std::clamp(velocity_.x, -kFastest, kFastest);
  place = MovedToward(place, Clamp(place), kBoundaryPush * FrameTime());
  for (float Vec2::*axis : {&Vec2::x, &Vec2::y}) {
    const float more = kGathering * FrameTime();
    const float least = std::min(speed_.*axis, 0.0f) - more;
    const float most = std::max(speed_.*axis, 0.0f) + more;
    // At speed 6 and a frame of 0.02 s, the new speed may lie between -1.2 and 7.2, so a full stop
    // can come at once while speeding up takes several frames.
    speed_.*axis = std::clamp((place.*axis - from.*axis) / FrameTime(), least, most);
    velocity_.*axis = std::clamp(velocity_.*axis, least, most);
  }
  object().SetPosition(from + speed_ * FrameTime());
}

}  // namespace engine
