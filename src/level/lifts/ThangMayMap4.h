#pragma once

#include <boost/describe.hpp>
#include <functional>
#include <vector>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "engine/Layers.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"
#include "engine/sound/SoundSource.h"

namespace game {

// A platform that goes straight to a target and takes along what stands on it.
class ThangMayMap4 : public CachingComponent {
 public:
  bool isRunning = false;
  int type = 0;     // with 1 or 3 its load moves before it does
  float speed = 2;  // units/s
  std::vector<Ref<SceneObject>> listTfObjFollow;
  std::vector<Ref<Collider>> collsStopKorrin;  // keep the player on it
  Ref<Collider> runColl, idleColl;
  LayerMask maskObjFollow;
  Ref<SoundSource> motor;

  void Run(Vec2 target, std::function<void()> callback);
  void SetColliderRun(bool isRun);
  void ActiveStopKorrin(bool isActive);
  void Load(SceneObject& passenger);
  void OnUpdate(float deltaTime);

  void Collided(const Collision& collision) override;

  BOOST_DESCRIBE_CLASS(ThangMayMap4, (),
                       (type, speed, collsStopKorrin, runColl, idleColl, maskObjFollow, motor), (),
                       ())

 private:
  void Carry(Vec2 way);

  std::function<void()> _callback;
  Vec2 _target;
};

}  // namespace game
