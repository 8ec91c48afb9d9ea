#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "engine/Component.h"
#include "engine/camera/NumericBoundaries.h"
#include "engine/draw/Camera.h"
#include "engine/motion/Curve.h"

namespace engine {

struct ShakePreset {
  float seconds = 0.3f;
  Vec2 strength{0.1f, 0.1f};  // units, at its start
  float speed = 12;           // swings a second

  BOOST_DESCRIBE_CLASS(ShakePreset, (), (seconds, strength, speed), (), ())
};

// Moves the camera that stands on the same object: it follows targets, stays inside the numeric
// boundaries, zooms and shakes.
class CameraRig : public Component {
 public:
  static constexpr int kOrder = order::kCameraRig;

  Vec2 followOffset;  // units, from the targets to the middle of the view
  Vec2 lean;          // units on top of that, for whoever corrects the view frame by frame
  Vec2 followTime{0.15f, 0.25f};  // s that the camera lags behind, across and upward
  std::vector<ShakePreset> shakePresets;

  // Of several targets, the camera shows the middle, weighted by their influence across and upward.
  // One that comes or goes takes `seconds` to gain or lose it.
  void AddTarget(Ref<SceneObject> target, Vec2 influence = {1, 1}, float seconds = 0,
                 Vec2 offset = {});
  void RemoveTarget(const Ref<SceneObject>& target, float seconds = 0);
  Ref<SceneObject> FirstTarget() const;
  // Where it wants to be.
  Vec2 Goal() const;
  void CutToGoal();

  // Changes the camera's orthographic size.
  void ZoomTo(float size, float seconds = 0, Ease ease = Ease::SineInOut);
  void ZoomBy(float amount, float seconds = 0, Ease ease = Ease::SineInOut);

  void Shake(int preset);

  // While it is directed, someone else moves the camera's object, beyond the boundaries too.
  void Direct(bool isDirected) { isDirected_ = isDirected; }

  Camera& camera() const { return *camera_; }
  NumericBoundaries& boundaries() const { return *boundaries_; }

  void AtCreation() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(CameraRig, (), (followOffset, followTime, shakePresets, Shake), (), ())

 private:
  struct Target {
    Ref<SceneObject> object;
    Vec2 influence;
    Vec2 offset;
    float weight;  // 0 to 1
    float gain;    // of weight a second; below 0 for one that leaves
  };
  struct Zoom {
    float from = 0;
    float to = 0;
    float seconds = 0;
    float elapsed = 0;
    Ease ease = Ease::Linear;
  };

  Vec2 Clamp(Vec2 center) const;
  void AdvanceTargets();
  void AdvanceZoom();
  void AdvanceShakes();
  void Follow();

  Ref<Camera> camera_;
  Ref<NumericBoundaries> boundaries_;  // may be absent
  std::vector<Target> targets_;
  Zoom zoom_;
  std::vector<float> shakesLeft_;  // s, for each preset
  Vec2 velocity_;  // at which it would follow,
  Vec2 speed_;     // and at which it moved last
  bool isDirected_ = false;
};

}  // namespace engine
