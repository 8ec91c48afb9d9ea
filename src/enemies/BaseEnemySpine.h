#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <string_view>

#include "enemies/BaseEnemy.h"
#include "engine/skeleton/Bone.h"

namespace game {

// An enemy whose clips are known by the names that its template gives.
class BaseEnemySpine : public BaseEnemy {
 public:
  Ref<Skeleton> skeletonAnimation;  // else the first on its object or below
  std::string deadAnim;
  std::string idleAnim;
  std::string walkAnim;
  std::string attackAnim;
  std::string hitAnim;
  std::string parachuterAnim;
  bool preloadSekeletonSuccess = false;

  void InitEnemy(const EnemyCharactor& DataEnemy, int Level) override;
  void SetDie() override;
  void SetAttack() override;
  void SetHit() override;
  void SetFlip(bool isFlip) override;  // it turns at most twice a second
  void SetParachuter(float gravity) override;
  virtual Routine PreloadSkeletonData();

  void InitSpine();
  const Clip* FindAnimation(std::string_view name) const;  // absent if there is none

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(BaseEnemySpine, (BaseEnemy),
                       (skeletonAnimation, deadAnim, idleAnim, walkAnim, attackAnim, hitAnim,
                        parachuterAnim),
                       (), ())

 protected:
  void Play(int track, const Clip* clip, bool isLooping = false);  // nothing without a clip

  const Clip* AttackAnim = nullptr;
  const Clip* DeadAnim = nullptr;
  const Clip* IdleAnim = nullptr;
  const Clip* WalkAnim = nullptr;
  const Clip* ParachuterAnim = nullptr;
  engine::Bone GunTipBone;
  engine::Bone GunTipBone2;
  engine::Bone GunTipBlood;  // carries the health bar

 private:
  float timeWaitingFlip_ = 0;  // level time of its last turn
};

}  // namespace game
