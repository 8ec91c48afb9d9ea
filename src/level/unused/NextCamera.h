#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"

namespace game {

// Slides a camera to a place of its own, once.
class NextCamera : public Component {
 public:
  Ref<Camera> mCamera;
  Vec2 place{24.34f, 0.47f};

  void TriggerEntered(Collider& other) override {
    if (!IsKorrin(other)) return;
    if (mCamera) Tween::Move(mCamera->object(), place, /*seconds=*/1);
    object().Switch(false);
  }

  BOOST_DESCRIBE_CLASS(NextCamera, (), (mCamera, place), (), ())
};

}  // namespace game
