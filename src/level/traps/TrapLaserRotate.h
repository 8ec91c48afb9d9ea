/*
 * Turns a beam at a steady rate and deals LASER damage to a Korrin who enters it.
 */
#pragma once

#include <boost/describe.hpp>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"
#include "weapons/EWeapon.h"

namespace game {

// A beam that hurts whoever comes into it, and may turn.
class TrapLaserRotate : public CachingComponent {
 public:
  // Zero keeps the beam still, and a negative value turns it the other way.
  float Speed = 2;  // degrees/s
  float Damage = 20;

  void EachFrame() override {
    // Frame time keeps the rate the same at any frame rate: at 2 degrees/s, a 0.5 s frame adds 1
    // degree.
    if (!object().IsHeld())
      object().SetLocalRotation(object().localRotation() + Speed * FrameTime());
  }
  void TriggerEntered(Collider& other) override {
    if (IsKorrin(other)) Hurt(other, Damage, EWeapon::LASER);
  }

  BOOST_DESCRIBE_CLASS(TrapLaserRotate, (), (Speed, Damage), (), ())
};

}  // namespace game
