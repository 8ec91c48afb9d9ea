#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Layers.h"
#include "engine/Math.h"

namespace game {

class LaserHandMade;
class Omen;

// A drone's beam: first a thin sight, then a ray that hurts in every frame in which it touches.
class LaserBoss1_3 final : public Component {
 public:
  Ref<LaserHandMade> line;  // its first material is the sight, its second the beam
  Ref<Omen> mark;           // where it meets the ground
  LayerMask maskGround, maskTarget;

  // It warns for `timeDelay` seconds and fires for `timeActive`.
  void Init(float damage, float timeDelay, float timeActive, Vec2 direction);
  void UpdateObject(float deltaTime);
  void ActiveEff(bool enable);
  bool IsOver() const { return timeActive_ <= 0; }

  BOOST_DESCRIBE_CLASS(LaserBoss1_3, (), (line, mark, maskGround, maskTarget), (), ())

 private:
  void Begin();

  float damage_ = 0;
  float timeDelay_ = 0;
  float timeActive_ = 0;
  Vec2 direction_;
  Vec2 end_;
  bool isStart_ = false;
  bool isFire_ = false;
};

}  // namespace game
