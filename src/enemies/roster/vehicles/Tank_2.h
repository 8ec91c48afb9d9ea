/*
 * Alternates two attacks by counting them, beginning with the cannon after each Init.
 */
#pragma once

#include <boost/describe/enum.hpp>

#include "enemies/roster/vehicles/Tank.h"

namespace game {

// Its cannon and its rockets take turns.
class Tank_2 final : public Tank {
 public:
  enum EState { Aim, Attack1, Attack2, Die, Hit, Jump, Walk01, Walk02, Idle, Open, Open2 };
  BOOST_DESCRIBE_NESTED_ENUM(EState, Aim, Attack1, Attack2, Die, Hit, Jump, Walk01, Walk02, Idle,
                             Open, Open2)

  Tank_2()
      : Tank({.aim = Aim,
              .rockets = Attack1,
              .cannon = Attack2,
              .die = Die,
              .hit = Hit,
              .forward = Walk01,
              .backward = Walk02,
              .idle = Idle},
             /*rocketFactor=*/1.2f) {}

  void Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) override {
    // Goes before Tank::Init, which calls ChangeState and may already ask for an attack.
    attacks_ = 0;
    Tank::Init(std::move(enemyDataInfo));
  }

  BOOST_DESCRIBE_CLASS(Tank_2, (Tank), (), (), ())

 private:
  // Counts 0, 1, 2 give Aim, Attack1, Aim. Attack2 is not returned, since Tank::ChangeState goes
  // to it from Aim.
  int NextAttack() override { return attacks_++ % 2 == 0 ? Aim : Attack1; }

  int attacks_ = 0;
};

}  // namespace game
