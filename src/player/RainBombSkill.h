#pragma once

#include <boost/describe/class.hpp>

#include "core/CachingComponent.h"
#include "engine/Layers.h"
#include "engine/Math.h"

namespace engine {
class Collider;
class SpriteRenderer;
}  // namespace engine

namespace game {

// A bomb that falls from above the view.
class RainBombSkill : public CachingComponent {
 public:
  float radius = 3;  // units
  Ref<SpriteRenderer> mSprite;
  Ref<Collider> mCollider;
  LayerMask layerMask;  // what it hurts

  void Init(Vec2 position, bool hasDamage);
  void SetPause();
  void SetResume();

  void UpdateObject() override;
  void TriggerEntered(Collider& other) override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(RainBombSkill, (), (radius, mSprite, mCollider, layerMask), (), ())

 private:
  bool IsFalling();
  void Land(bool isShaking);
  void Explode();

  float damage_ = 0;
  bool isInit_ = false;
};

}  // namespace game
