#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "enemies/BaseEnemy.h"

namespace game {

// Takes the hits for one unit of a boss that has several. Its owner lists it among the enemies, and
// keeps `isInCamera`.
class BoxUnit : public BaseEnemy {
 public:
  int Id = 0;  // of the unit, in its owner
  std::function<void(int id, float damage)> OnHitDamage;
  std::function<void(EWeapon)> OnHitWeapon;

  using BaseEnemy::InitEnemy;
  void InitEnemy(float hp);
  void Hit(float damage) override;

  BOOST_DESCRIBE_CLASS(BoxUnit, (BaseEnemy), (Id), (), ())
};

}  // namespace game
