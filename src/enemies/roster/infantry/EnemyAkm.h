#pragma once

#include <boost/describe/class.hpp>

#include "enemies/GunAim.h"
#include "enemies/Infantry.h"

namespace game {

// The rifle soldier: he takes aim and fires a burst, a longer one the stronger he has grown.
class EnemyAkm : public Infantry {
 public:
  enum EState {
    Aim_Target,
    Attack,
    Death,
    Death_Elec,
    Death_Fire,
    Death_Bomb,
    Death_Bomb2,
    Death_Ice,
    Hit,
    Hit_Elec,
    Hit_Ice,
    Idle,
    Idle_Walk,
    Jump1,
    Jump2,
    Jump3,
    Parachute,
    PowerUp,
    Walk1,
    Walk2,
    Day1,
    Day2,
  };
  BOOST_DESCRIBE_NESTED_ENUM(EState, Aim_Target, Attack, Death, Death_Elec, Death_Fire, Death_Bomb,
                             Death_Bomb2, Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle, Idle_Walk, Jump1,
                             Jump2, Jump3, Parachute, PowerUp, Walk1, Walk2, Day1, Day2)

  std::string strBoneTarget = "aim_target";  // what the rifle points at

  EnemyAkm();
  void OnUpdate(float deltaTime) override;
  void OnAttack() override;
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(EnemyAkm, (Infantry), (strBoneTarget), (), ())

 private:
  void Aim(float deltaTime);
  void GoOnFiring();

  GunAim aim_;
  bool isStartAttack_ = false;  // he has raised the rifle
  bool isLockAttack_ = false;   // he has fired
};

}  // namespace game
