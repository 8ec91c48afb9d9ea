#pragma once

#include <boost/describe/class.hpp>

#include "enemies/Infantry.h"

namespace game {

// The mortar soldier: he kneels by his tube and lobs shells that come down from above.
class EnemySungCoi : public Infantry {
 public:
  SOLDIER_STATES(Attack, Death, Death_Elec, Death_Fire, Death_Bomb, Death_Bomb2, Death_Ice, Hit,
                 Hit_Elec, Hit_Ice, Idle_Walk, Jump1, Jump2, Jump3, Parachute, PowerUp, Walk1,
                 Walk2)

  EnemySungCoi() : Infantry(SharedStates<EState>()) {}
  void StartState() override;
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  BOOST_DESCRIBE_CLASS(EnemySungCoi, (Infantry), (), (), ())

 private:
  bool EnterAttack() override;
  void LeaveAttack() override;
};

}  // namespace game
