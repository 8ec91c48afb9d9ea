#pragma once

#include <boost/describe/class.hpp>

#include "enemies/BaseEnemy2.h"

namespace game {

// A gun on legs. Ahead of the player it waits folded up, where nothing hits it; once seen it
// unfolds, walks into range and fires bursts.
class WalkingGun : public BaseEnemy2 {
 public:
  bool _onlyIdle = false;  // it never walks

  void Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) override;
  void StartState() override;
  void UpdateState(float deltaTime) override;
  void ChangeState() override;
  void OnStuckMove() override { ChangeState(); }
  using BaseEnemy2::Hit;
  void Hit() override;
  void Die(bool isKorrin) override;
  void OnComplete(TrackEntry& entry) override;

  BOOST_DESCRIBE_CLASS(WalkingGun, (BaseEnemy2), (_onlyIdle), (), ())

 protected:
  // In the order of their clips, which begin at `firstClip`.
  enum Stance {
    kAttack,
    kDeath,
    kHit,
    kHitElec,
    kHitIce,
    kFolded,
    kStanding,
    kUnfolding,
    kRun,
    kRun2
  };

  explicit WalkingGun(int firstClip) : firstClip_(firstClip) {}
  virtual void StartAttack() {}
  virtual bool GoesOnFiring() = 0;  // after each play of the attack
  virtual void LowerGuns(float /*seconds*/) {}

  Stance stance() const { return stance_; }
  void FacePlayer();
  void StayForGood();
  float ShellSpeed(float fastest) const;  // units/s

 private:
  // Its muzzle comes into view first. If it stood there, nothing could hit it.
  bool IsSeen() const;
  Stance NextStance() const;
  void Play(Stance stance, int track, bool loop = false) {
    PlayAnim(firstClip_ + stance, track, loop);
  }
  void Freeze();

  const int firstClip_;
  Stance stance_ = kFolded;
  bool stays_ = false;
};

}  // namespace game
