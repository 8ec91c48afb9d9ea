#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <optional>
#include <vector>

#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/camera/CameraRig.h"
#include "engine/data/Binding.h"

namespace engine {

struct CameraShot {
  Ref<SceneObject> target;
  float travelSeconds = 1;
  float holdSeconds = 1;
  std::optional<float> orthographicSize;

  BOOST_DESCRIBE_CLASS(CameraShot, (), (target, travelSeconds, holdSeconds, orthographicSize), (),
                       ())
};

// Takes the camera from its targets, shows one thing after the other, and brings it back.
class CameraCinematic : public Component {
 public:
  std::vector<CameraShot> shots;
  float returnSeconds = 1;

  Event<> finished;       // also when it is stopped
  Bindings whenFinished;  // the same, for scene files

  void Play();
  void Stop();  // the camera is back at once
  bool isPlaying() const { return isPlaying_; }

  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(CameraCinematic, (), (shots, returnSeconds, whenFinished, Play, Stop), (),
                       ())

 private:
  Routine Run();
  // Goes to a place that may move, and stays with it. It ends early when the place is gone.
  Routine Show(std::function<std::optional<Vec2>()> place, float travelSeconds, float holdSeconds);
  void Finish();

  Ref<CameraRig> rig_;
  float sizeBefore_ = 0;
  bool isPlaying_ = false;
};

}  // namespace engine
