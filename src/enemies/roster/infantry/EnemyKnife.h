#pragma once

#include <boost/describe/class.hpp>

#include "enemies/roster/infantry/Brawler.h"

namespace game {

// The knife soldier: he runs up to the player and stabs, or slashes once he has grown stronger.
class EnemyKnife : public Brawler {
 public:
  SOLDIER_STATES(Attack01, Attack02, Death, Death_Elec, Death_Fire, Death_Bomb, Death_Bomb2,
                 Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle, Jump1, Jump2, Jump3, Parachute, PowerUp,
                 Walk1, Walk2, Day1, Day2)

  Ref<BoxCollider> colliderKnife;  // goes with the blade

  EnemyKnife() : Brawler(SharedStates<EState>()) {}
  void UpdateState(float deltaTime) override;
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  BOOST_DESCRIBE_CLASS(EnemyKnife, (Brawler), (colliderKnife), (), ())

 private:
  bool EnterAttack() override;
};

}  // namespace game
