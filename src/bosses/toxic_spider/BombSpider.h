#pragma once

#include <boost/describe/class.hpp>

#include "engine/skeleton/Skeleton.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

// A sac of poison that lands, arms itself, and bursts at a touch or when its time is over.
class BombSpider final : public Projectile {
 public:
  Ref<Skeleton> skeletonAnimation;
  Ref<Collider> coll;

  void Init(bool looksRight, float damage);
  void Hide();

  void AtCreation() override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BombSpider, (Projectile), (skeletonAnimation, coll), (), ())

 private:
  enum State { kBursting, kArmed, kLanding };  // also the order of its clips

  void Enter(State state);
  void OnComplete(TrackEntry& entry);

  State state_ = kLanding;
  int countIdle_ = 0;
  float damage_ = 0;
};

}  // namespace game
