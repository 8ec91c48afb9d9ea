#pragma once

#include <boost/describe/class.hpp>

#include "enemies/roster/infantry/Brawler.h"

namespace game {

// It shambles up to the player and slashes, and leaps far over what is in its way.
class ZombieKnife : public Brawler {
 public:
  SOLDIER_STATES(Attack, Death, Death_Elec, Death_Fire, Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle,
                 Jump1, Jump2, Jump3, PowerUp, Walk, Day1, Day2)

  Ref<BoxCollider> colliderKnife;

  ZombieKnife() : Brawler(SharedStates<EState>()) {}
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  BOOST_DESCRIBE_CLASS(ZombieKnife, (Brawler), (colliderKnife), (), ())

 private:
  bool EnterAttack() override;
  float Pace() const override;
};

}  // namespace game
