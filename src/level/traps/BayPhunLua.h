#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/draw/Painter.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundSource.h"

namespace game {

// A jet of fire that burns and rests in turn, while it is in view.
class BayPhunLua : public Component {
 public:
  Ref<Drawable> render;
  Ref<Collider> colliderLua;
  Ref<ParticleSystem> objLua;
  Ref<SoundSource> roar;
  bool isOneShot = false;  // else it hurts in every step of physics
  float damage = 3;
  float startTimeDelay = 1, timeDelay = 1.6f, timeFire = 1.2f;  // s
  bool isFire = false;

  void InitObject();
  void OnUpdate();

  void AtStart() override { InitObject(); }
  void EachFrame() override { OnUpdate(); }
  void TriggerEntered(Collider& other) override;
  void TriggerHeld(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BayPhunLua, (),
                       (render, colliderLua, objLua, roar, isOneShot, damage, startTimeDelay,
                        timeDelay, timeFire),
                       (), ())

 private:
  void Burn(bool burns);

  float countDown = 0;  // s
};

}  // namespace game
