#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Layers.h"

namespace game {

class LaserHandMade;

// A beam whose end sweeps over the ground. It hurts in every frame in which it touches.
class LaserBoss1_6 final : public Component {
 public:
  Ref<LaserHandMade> line;
  Ref<SceneObject> startPoin;
  Ref<SceneObject> endPoin;  // at the height at which the beam ends
  LayerMask mask;
  float damage = 0;

  // The end goes from `fromX` to `toX`, both counted from the start, in `time` seconds.
  void ActiveLaser(float time, float fromX, float toX);
  void UpdateObject(float deltaTime);
  void InActive();

  BOOST_DESCRIBE_CLASS(LaserBoss1_6, (), (line, startPoin, endPoin, mask), (), ())

 private:
  bool isSweeping_ = false;
  float lastX_ = 0;
  float speedMoveEndPoin_ = 0;  // units/s
};

}  // namespace game
