#pragma once

#include <boost/describe/class.hpp>

#include "enemies/roster/infantry/Gunner.h"

namespace game {

// He works the bolt before each burst, and hits hard.
class EnemySniper : public Gunner {
 public:
  SOLDIER_STATES(Aim_Target, Attack_LenDan, Attack, Death, Death_Elec, Death_Fire, Death_Bomb,
                 Death_Bomb2, Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle, Idle_Walk, Jump1, Jump2,
                 Jump3, Parachute, PowerUp, Walk1, Walk2, Day1, Day2)

  EnemySniper();
  void Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) override;
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  BOOST_DESCRIBE_CLASS(EnemySniper, (Gunner), (), (), ())

 private:
  void BeginAttack() override { PlayAnim(Attack_LenDan, kFiring, /*loop=*/false); }
  void HoldPlace() override { Enter(isSit_ ? Idle_Walk : Idle); }
  void Freeze() override;

  bool isSit_ = false;  // the pose that he keeps while he holds his place
};

}  // namespace game
