#pragma once

#include <boost/describe/class.hpp>

#include "enemies/Infantry.h"

namespace game {

// The grenadier: he throws hand bombs, the harder the farther off the player stands.
class EnemyGrenade : public Infantry {
 public:
  SOLDIER_STATES(Attack, Death, Death_Elec, Death_Fire, Death_Bomb, Death_Bomb2, Death_Ice, Hit,
                 Hit_Elec, Hit_Ice, Idle, Jump1, Jump2, Jump3, Parachute, PowerUp, Walk1)

  EnemyGrenade();
  void OnAttack() override;
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  BOOST_DESCRIBE_CLASS(EnemyGrenade, (Infantry), (), (), ())

 private:
  bool EnterAttack() override;
  void Advance() override;
};

}  // namespace game
