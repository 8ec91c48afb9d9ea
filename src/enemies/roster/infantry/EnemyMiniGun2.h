#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "enemies/Infantry.h"

namespace game {

// The heavy gunner: he plants his feet and fires two cannons straight ahead.
class EnemyMiniGun2 : public Infantry {
 public:
  SOLDIER_STATES(Attack, Death, Death_Elec, Death_Fire, Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle,
                 Jump1, Jump2, Jump3, PowerUp, Walk, Day1, Day2)

  std::string strBoneGuntip3 = "gun_tip2";  // the second cannon
  std::string strBoneGuntip4 = "gun_barrel2";

  EnemyMiniGun2() : Infantry(SharedStates<EState>()) {}
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(EnemyMiniGun2, (Infantry), (strBoneGuntip3, strBoneGuntip4), (), ())

 private:
  bool EnterAttack() override;
  void Fire(const engine::Bone& muzzle, const engine::Bone& barrel);

  engine::Bone muzzle2_;
  engine::Bone barrel2_;
};

}  // namespace game
