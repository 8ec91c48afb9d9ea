#pragma once

#include <boost/describe/class.hpp>

#include "core/CachingComponent.h"
#include "engine/draw/SpriteRenderer.h"

namespace game {

// A coin that jumps out of a beaten enemy and waits to be picked up.
class Coin : public CachingComponent {
 public:
  Ref<SpriteRenderer> sprite;
  float timeautoHide = 0;  // s of running play since it was shown

  void Show();
  void OnUpdate(float deltaTime);

  void TriggerEntered(Collider& other) override;
  void Collided(const Collision& collision) override;

  BOOST_DESCRIBE_CLASS(Coin, (), (sprite), (), ())

 private:
  void PickUp(const Collider& other);
  void Blink();
  void FlyToMagnet();
};

}  // namespace game
