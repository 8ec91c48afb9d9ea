#pragma once

#include <boost/describe/class.hpp>

#include "enemies/roster/infantry/Gunner.h"

namespace game {

// The rifle soldier: he takes aim and fires a burst, a longer one the stronger he has grown.
class EnemyAkm : public Gunner {
 public:
  SOLDIER_STATES(Aim_Target, Attack, Death, Death_Elec, Death_Fire, Death_Bomb, Death_Bomb2,
                 Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle, Idle_Walk, Jump1, Jump2, Jump3, Parachute,
                 PowerUp, Walk1, Walk2, Day1, Day2)

  EnemyAkm() : Gunner(SharedStates<EState>()) {}
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  BOOST_DESCRIBE_CLASS(EnemyAkm, (Gunner), (), (), ())
};

}  // namespace game
