#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "enemies/BaseEnemy2.h"
#include "enemies/machinery/Barrel.h"

namespace game {

class AttackBox;

// Between its attacks a tank stands, or drives a short way toward the middle of the view. Its kind
// says which weapons it has, and which comes next.
class Tank : public BaseEnemy2 {
 public:
  std::string strBoneGun1_1 = "launcher_tip";
  std::string strBoneGun1_2 = "launcher_back";
  std::string strBoneGun2_1 = "cannon_tip";
  std::string strBoneGun2_2 = "cannon";
  std::string strBoneTarget = "aim_target";
  Ref<AttackBox> flameAttack;

  void Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) override;
  void StartState() override;
  void UpdateState(float deltaTime) override;
  void ChangeState() override;
  void OnStuckMove() override { ChangeState(); }
  using BaseEnemy2::Hit;
  void Hit() override;
  void Die(bool isKorrin) override;
  void Disable() override;
  void OnEvent(TrackEntry&, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;
  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(Tank, (BaseEnemy2),
                       (strBoneGun1_1, strBoneGun1_2, strBoneGun2_1, strBoneGun2_2, strBoneTarget,
                        flameAttack),
                       (), ())

 protected:
  static constexpr int kLacks = -1;
  // The numbers that its kind gives to the states.
  struct States {
    int aim = kLacks, rockets, cannon = kLacks, flame = kLacks;
    int die, hit, forward, backward, idle;
  };

  Tank(const States& states, float rocketFactor) : states_(states), rocketFactor_(rocketFactor) {}
  virtual int NextAttack() = 0;  // the state with which it begins

 private:
  int NextMove() const;
  void StartDrive();
  void Drive(float deltaTime);
  bool TrackPlayer(float smoothTime, float deltaTime);  // true while the cannon is on him
  void LightFlame();
  void GoOnAttacking();

  const States states_;
  const float rocketFactor_;  // of its damage
  int state_ = 0;
  Barrel launcher_;
  Barrel cannon_;
  engine::Bone boneTarget_;
  Vec2 targetPos_;  // of that bone
  Vec2 veloSmoothTarget_;
  float targetX_ = 0;  // where its drive ends
};

}  // namespace game
