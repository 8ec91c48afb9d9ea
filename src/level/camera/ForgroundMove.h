/*
 * Marks a ride as running when one camera zone is entered; entering the other ends it and switches
 * the foreground objects on.
 */
#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/camera/CameraZone.h"

namespace game {

// Shows the foreground of the place where a ride ends.
class ForgroundMove : public Component {
 public:
  std::vector<Ref<SceneObject>> foregroundObjects;
  bool isRunning = false;
  Ref<CameraZone> triggerCameraStart, triggerCameraStop;

  // Does not ask whether the ride was running, so the stop zone or the scene can show the
  // foreground without the start zone.
  void StopMoveObjects() {
    isRunning = false;
    for (const Ref<SceneObject>& thing : foregroundObjects) thing->Switch(true);
  }

  void WhenSwitchedOn() override {
    triggerCameraStart->entered.Add(this, [this] { isRunning = true; });
    triggerCameraStop->entered.Add(this, &ForgroundMove::StopMoveObjects);
  }

  BOOST_DESCRIBE_CLASS(ForgroundMove, (),
                       (foregroundObjects, triggerCameraStart, triggerCameraStop, StopMoveObjects),
                       (), ())
};

}  // namespace game
