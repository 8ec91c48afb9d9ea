#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/camera/CameraCinematic.h"
#include "engine/camera/CameraZone.h"

namespace game::Zandor {

// Things slide into place from the right while the player stands and watches.
class ObjectMove : public Component {
 public:
  Ref<CameraZone> triggerCamera;
  std::vector<Ref<SceneObject>> objectsMove;
  Ref<CameraCinematic> camera2DCinematics;
  bool isRunning = false;
  float offsetDistance = 2;  // widths of the view
  float duration = 5;        // s
  Ref<SceneObject> objNextRevival;

  void Reset();  // the scene calls it when he may go on

  void WhenSwitchedOn() override;

  BOOST_DESCRIBE_CLASS(ObjectMove, (),
                       (triggerCamera, objectsMove, camera2DCinematics, offsetDistance, duration,
                        objNextRevival, Reset),
                       (), ())

 private:
  void Begin();
  void SlideIn(SceneObject& thing);
};

}  // namespace game::Zandor
