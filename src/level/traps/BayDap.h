#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundSource.h"

namespace game {

// A stamper: it drops, lies for a second, and climbs back.
class BayDap : public CachingComponent {
 public:
  Ref<Collider> colliderBay;
  Ref<ParticleSystem> particle;  // dust
  float startTimeDelay = 0;      // s from its first sight to its first drop
  float timeDelay = 1;           // s at the top
  float damage = 80;
  Ref<SoundSource> mAudio;
  std::vector<Ref<SceneObject>> Stops;  // barriers while it lies
  bool isInit = false;                  // it has been seen

  void InitObject() override;

  void BecameVisible() override;
  void BecameInvisible() override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BayDap, (),
                       (colliderBay, particle, startTimeDelay, timeDelay, damage, mAudio, Stops),
                       (), ())

 private:
  Routine Falling(float delay);
  Routine GoUp();
  void Land();
  void Block(bool blocks);

  float startY = 0;
};

}  // namespace game
