#pragma once

#include <boost/describe.hpp>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "enemies/IHealth.h"
#include "engine/Layers.h"
#include "engine/draw/SpriteRenderer.h"
#include "weapons/EWeapon.h"

namespace game {

// A barrel or crate that blows up. It hangs still until the player is near.
class Explosive : public CachingComponent, public IHealth {
 public:
  float HP = 30;
  Ref<SpriteRenderer> sprite;
  LayerMask layerMask;  // what its blast hurts
  bool isBomb = false;
  float Damage = 0;
  bool isGift = false;  // it leaves a medkit

  void AddHealthPoint(float hp, EWeapon lastWeapon) override;
  void PingPongColor();
  void OnUpdate() { PingPongColor(); }

  void AtCreation() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(Explosive, (), (HP, sprite, layerMask, isBomb, Damage, isGift), (), ())

 private:
  void BlowUp();

  float timePingPongColor = 1;  // s since the last hit
};

}  // namespace game
