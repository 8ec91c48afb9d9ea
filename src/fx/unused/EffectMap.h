#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"

namespace game {

// Keeps the weather of a map ahead of the camera, so that it drifts into the view.
class EffectMap : public Component {
 public:
  static constexpr int kOrder = order::kFollowers;
  static constexpr float kAhead = 8;  // units

  Ref<SceneObject> mCamera;

  void AfterUpdates() override { object().SetPosition(mCamera->position() + Vec2{kAhead, 0}); }

  BOOST_DESCRIBE_CLASS(EffectMap, (), (mCamera), (), ())
};

}  // namespace game
