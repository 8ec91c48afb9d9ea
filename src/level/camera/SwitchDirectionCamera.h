#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/camera/CameraCinematic.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"
#include "level/camera/CameraController.h"

namespace game {

class GateCampaign;

// Turns the way that the level takes: when the player touches it, or in the dark of a gate.
class SwitchDirectionCamera : public Component {
 public:
  Ref<CameraCinematic> CameraCinematics;  // shows the new way, after a gate
  CameraController::Orientation oriental = CameraController::HORIZONTAL;
  float LeftBoundary = 160;
  float RightBoundary = 173;
  Ref<GateCampaign> gate;
  bool isStart = false;
  Ref<SceneObject> objClear;

  void PlayCinematics();

  void AtStart() override;
  void TriggerEntered(Collider& other) override;
  void Collided(const Collision& collision) override { TriggerEntered(collision.other); }

  BOOST_DESCRIBE_CLASS(SwitchDirectionCamera, (),
                       (CameraCinematics, oriental, LeftBoundary, RightBoundary, gate, objClear,
                        PlayCinematics),
                       (), ())

 private:
  void TurnInTheDark();
  void Resume();
};

}  // namespace game
