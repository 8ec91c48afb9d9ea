#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"

namespace game {

// Takes away the floors that a climbing view has left below it.
class ClearCollider : public Component {
 public:
  std::vector<Ref<SceneObject>> ArrCollider;

  void AfterUpdates() override {
    for (const Ref<SceneObject>& floor : ArrCollider)
      floor->Switch(floor->position().y > LevelCamera().BottomCamera());
  }

  BOOST_DESCRIBE_CLASS(ClearCollider, (), (ArrCollider), (), ())
};

}  // namespace game
