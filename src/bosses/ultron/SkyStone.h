#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "engine/skeleton/Bone.h"
#include "weapons/projectiles/Projectile.h"

namespace engine {
class SoundClip;
}

namespace game {

class AttackBox;

// A rock that Ultron calls down. It hurts while it falls, and then lies in the way until it is
// shattered.
class SkyStone final : public Projectile {
 public:
  Ref<Skeleton> skeletonAnimation;
  std::string boneAttack, boneGround;
  Ref<AttackBox> attackBox;
  Ref<Collider> colliderGround;
  Asset<SoundClip> clip;

  void Init(float damage);
  void End();
  void OnUpdate(float deltaTime) override;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(SkyStone, (Projectile),
                       (skeletonAnimation, boneAttack, boneGround, attackBox, colliderGround, clip),
                       (), ())

 private:
  void OnClipEnd(TrackEntry& entry);
  void FollowBones();

  Bone attack_, ground_;
};

}  // namespace game
