#pragma once

#include <boost/describe/class.hpp>
#include <optional>

#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/camera/CameraRig.h"

namespace engine {

// A rectangle of the scene that tells when the camera's target comes in and goes out. It may bring
// a zoom of its own, which applies from the entry on.
class CameraZone : public Component {
 public:
  static constexpr int kOrder = order::kCameraRig;

  Vec2 size{1, 1};          // units, around the object's place
  Ref<SceneObject> target;  // without one, the first that the camera follows
  std::optional<float> orthographicSize;
  float zoomSeconds = 1;

  Event<> entered;
  Event<> left;

  void AtStart() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(CameraZone, (), (size, target, orthographicSize, zoomSeconds), (), ())

 private:
  bool HoldsTarget() const;

  Ref<CameraRig> rig_;
  bool isInside_ = false;
};

}  // namespace engine
