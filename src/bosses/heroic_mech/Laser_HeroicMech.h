#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Layers.h"
#include "engine/Math.h"

namespace game {

class LaserHandMade;

// The beam that the crouching mech sends along the ground: it glows, shoots out, and goes off.
class Laser_HeroicMech final : public Component {
 public:
  Ref<LaserHandMade> beam;
  Ref<SceneObject> bornParticle;  // while it charges
  LayerMask mask;
  float maxLenght = 2;  // units that its texture is long
  bool isInit = false;

  // The damage is that of a second.
  void InitObject(float damage, float timeActive, float timeDelay, Vec2 direction,
                  std::function<void()> hideAction);
  void UpdateObject(float deltaTime);
  void WhenSwitchedOff() override { isInit = false; }

  BOOST_DESCRIBE_CLASS(Laser_HeroicMech, (), (beam, bornParticle, mask, maxLenght), (), ())

 private:
  void Burn(float deltaTime);

  std::function<void()> hideAction_;
  float damage_ = 0;
  float timeActive_ = 0;  // s left
  float timeDelay_ = 0;   // s left
  Vec2 direction_;
  float length_ = 0;  // units
};

}  // namespace game
