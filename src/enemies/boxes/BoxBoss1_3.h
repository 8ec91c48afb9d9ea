#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "enemies/BaseEnemy.h"

namespace game {

// Stands in the list of enemies for a boss or a large enemy and passes every hit on to it. It never
// dies by itself.
class BoxBoss1_3 : public BaseEnemy {
 public:
  std::function<void(float damage, EWeapon weapon)> OnHit;  // damage is negative

  using BaseEnemy::InitEnemy;
  void InitEnemy(float hp);
  void Hit(float damage) override;
  void CallDie(bool byKorrin) { CalculatorToDie(byKorrin, /*isTrucker=*/false); }

  BOOST_DESCRIBE_CLASS(BoxBoss1_3, (BaseEnemy), (), (), ())
};

}  // namespace game
