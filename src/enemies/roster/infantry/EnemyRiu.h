#pragma once

#include <boost/describe/class.hpp>

#include "enemies/roster/infantry/Brawler.h"

namespace game {

// The axe soldier: one heavy blow, or a lunge with a second one once he has grown stronger.
class EnemyRiu : public Brawler {
 public:
  SOLDIER_STATES(Attack01, Attack02, Death, Death_Elec, Death_Fire, Death_Ice, Hit, Hit_Elec,
                 Hit_Ice, Idle, Jump1, Jump2, Jump3, PowerUp, Walk, Day1, Day2)

  Ref<BoxCollider> colliderKnife;   // of the first blow
  Ref<BoxCollider> colliderKnife2;  // of the second

  EnemyRiu() : Brawler(SharedStates<EState>()) {}
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  BOOST_DESCRIBE_CLASS(EnemyRiu, (Brawler), (colliderKnife, colliderKnife2), (), ())

 private:
  bool EnterAttack() override;
  float Pace() const override { return ownState() == Attack02 ? 1 : Brawler::Pace(); }

  bool isAttack1_ = false;  // the first blow of this strike is dealt
};

}  // namespace game
