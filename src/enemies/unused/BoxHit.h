#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "enemies/BaseEnemy.h"

namespace game {

// Takes the hits for a larger enemy. Its owner lists it among the enemies, and keeps `isInCamera`.
class BoxHit : public BaseEnemy {
 public:
  std::function<void(EWeapon)> OnHitWeapon;
  std::function<void(float)> OnHitDamage;  // negative

  using BaseEnemy::InitEnemy;
  void InitEnemy(float hp);
  void Hit(float damage) override;

  BOOST_DESCRIBE_CLASS(BoxHit, (BaseEnemy), (), (), ())
};

}  // namespace game
