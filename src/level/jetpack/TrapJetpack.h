#pragma once

#include <boost/describe.hpp>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"

namespace game {

// A deadly wall that follows the player from the left, and waits for nobody. The jetpack stage or a
// lift steps it.
class TrapJetpack : public CachingComponent {
 public:
  Ref<SceneObject> ObjSprite;
  float Speed = 2;      // units/s
  float Speed2 = 0.2f;  // while he is protected
  bool isinit = false;
  bool isAttackToPlay = false;  // it has caught him

  void OnInit();
  void OnUpdate(float deltaTime);
  void Reset();  // back out of the view

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(TrapJetpack, (), (ObjSprite, Speed, Speed2, OnInit, Reset), (), ())
};

}  // namespace game
