#pragma once

#include <boost/describe/class.hpp>

#include "enemies/BaseEnemy.h"
#include "enemies/ETypeEnemy.h"

namespace engine {
class CameraZone;
class Skeleton;
}  // namespace engine

namespace game {

// Something large that stands in the scene to be blown up. It becomes a target when the player
// enters its zone.
class Structure : public BaseEnemy {
 public:
  float HP_Current = kAsTheLevel;
  Ref<CameraZone> triggerZone;
  Ref<Skeleton> sprite;

  using BaseEnemy::Init;
  void Init();
  void Hit(float damage) override;

  void AtCreation() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(Structure, (BaseEnemy), (HP_Current, triggerZone, sprite), (), ())

 protected:
  Structure(ETypeEnemy kind, float healthInFirstLevel)
      : kind_(kind), healthInFirstLevel_(healthInFirstLevel) {}
  virtual void OnStarted() {}
  virtual void Stand(float /*deltaTime*/) {}  // in each frame of play
  virtual Routine StartEffect() = 0;          // of its end
  Routine Blasts(int count, float scale);

 private:
  const ETypeEnemy kind_;
  const float healthInFirstLevel_;
};

}  // namespace game
