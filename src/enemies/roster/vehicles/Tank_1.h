/*
 * Supplies the base tank with one weapon: each attack is rockets, and aim, cannon and flame keep
 * their default of -1.
 */
#pragma once

#include <boost/describe/enum.hpp>

#include "enemies/roster/vehicles/Tank.h"

namespace game {

// A carrier of homing rockets.
class Tank_1 final : public Tank {
 public:
  // The values are clip numbers for PlayAnim, so their order matters.
  enum EState { Attack, Die, Hit, Jump, Walk01, Walk02, Idle, Open };
  BOOST_DESCRIBE_NESTED_ENUM(EState, Attack, Die, Hit, Jump, Walk01, Walk02, Idle, Open)

  Tank_1()
      : Tank({.rockets = Attack,
              .die = Die,
              .hit = Hit,
              .forward = Walk01,
              .backward = Walk02,
              .idle = Idle},
             /*rocketFactor=*/1) {}

  BOOST_DESCRIBE_CLASS(Tank_1, (Tank), (), (), ())

 private:
  int NextAttack() override { return Attack; }
};

}  // namespace game
