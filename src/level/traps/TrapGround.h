#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"

namespace game {

// A floor that tips a second after the player has stepped on it, and rights itself again.
class TrapGround : public Component {
 public:
  float timeCounter = 0;  // s
  bool isStart = false;
  bool isRotate = false;
  Ref<SceneObject> objRevive;  // gone while it is tipped

  void OnInit();
  void OnUpdate(float deltaTime);
  void RotateGround();

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(TrapGround, (), (objRevive), (), ())

 private:
  void RightItself();
};

}  // namespace game
