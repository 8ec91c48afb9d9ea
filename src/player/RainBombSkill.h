#pragma once

#include <boost/describe/class.hpp>

#include "core/CachingComponent.h"
#include "engine/Layers.h"
#include "engine/Math.h"

namespace engine {
class Collider;
}  // namespace engine

namespace game {

// A bomb that falls from above the view.
class RainBombSkill : public CachingComponent {
 public:
  float radius = 3;     // units
  LayerMask layerMask;  // what it hurts

  void Init(bool hasDamage);
  void SetPause();
  void SetResume();

  void UpdateObject() override;
  void TriggerEntered(Collider& other) override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(RainBombSkill, (), (radius, layerMask), (), ())

 private:
  static bool Strikes(std::string_view tag);

  float damage_ = 0;
  Vec2 speed_;  // while it is paused
};

}  // namespace game
