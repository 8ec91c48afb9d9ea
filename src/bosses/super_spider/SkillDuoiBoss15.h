#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "engine/Layers.h"
#include "engine/skeleton/Skeleton.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

// The tip of the super spider's tail, which strikes far from its body. It hides when it is done.
class SkillDuoiBoss15 final : public Projectile {
 public:
  Ref<Skeleton> skeletonAnimation;  // its first clip is the strike, its second the withdrawal
  Ref<Collider> coll;
  LayerMask mask;  // the ground

  // It breaks out of the ground where it stands.
  void Attack(float damage, std::function<void()> done);
  // It drops from where it stands to the ground, and goes back up.
  void Run(float damage, std::function<void()> done);
  void OnUpdate(float deltaTime) override;

  void AtCreation() override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(SkillDuoiBoss15, (Projectile), (skeletonAnimation, coll, mask), (), ())

 private:
  void OnComplete(TrackEntry& entry);
  void CheckStop();
  void Finish();
  const Clip& ClipAt(int number) const { return skeletonAnimation->data->clips.at(number); }

  std::function<void()> Done;
  float damage_ = 0;
  float posY_ = 0;     // from which it drops
  float speed_ = 0;    // units/s, upward
  float gravity_ = 0;  // units/s², upward
};

}  // namespace game
