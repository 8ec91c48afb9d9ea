#pragma once

#include <vector>

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

// The stage on which soldiers fly.
class JetpackManager : public Component, public InScene<JetpackManager> {
 public:
  Ref<SceneObject> ObjFly;                      // the button to fly
  Ref<SceneObject> ObjFire;                     // the button to fire
  std::vector<Ref<SceneObject>> ListLinePower;  // the ten parts of the fuel bar

  virtual void OnUpdate(float deltaTime) = 0;
  virtual void OnPause() = 0;
  virtual void OnResume() = 0;
};

}  // namespace game
