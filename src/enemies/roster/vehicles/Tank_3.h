/*
 * Gives the base tank all three weapons and draws each attack at random, without regard to the
 * last one.
 */
#pragma once

#include <boost/describe/enum.hpp>

#include "enemies/roster/vehicles/Tank.h"
#include "engine/Random.h"

namespace game {

// Cannon, rockets or flame: chance decides.
class Tank_3 final : public Tank {
 public:
  enum EState { Aim, Attack1, Attack2, Attack3, Die, Hit, Jump, Walk01, Walk02, Idle, Open, Open2 };
  BOOST_DESCRIBE_NESTED_ENUM(EState, Aim, Attack1, Attack2, Attack3, Die, Hit, Jump, Walk01, Walk02,
                             Idle, Open, Open2)

  Tank_3()
      : Tank({.aim = Aim,
              .rockets = Attack1,
              .cannon = Attack2,
              .flame = Attack3,
              .die = Die,
              .hit = Hit,
              .forward = Walk01,
              .backward = Walk02,
              .idle = Idle},
             /*rocketFactor=*/1.2f) {}

  BOOST_DESCRIBE_CLASS(Tank_3, (Tank), (), (), ())

 private:
  int NextAttack() override {
    // Attack2, the cannon's clip, is left out because it has to follow Aim; Tank::ChangeState
    // makes that step. Drawn directly, it would fire before the cannon had turned to the player.
    constexpr EState kAttacks[] = {Aim, Attack1, Attack3};
    return kAttacks[RandomBelow(0, std::size(kAttacks))];
  }
};

}  // namespace game
