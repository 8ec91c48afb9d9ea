#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "weapons/projectiles/Projectile.h"

namespace game {

class CustomBulletSpriteMaterial;

// One warhead of a `BulletCt`.
class BulletCt_UnitDamge final : public Projectile {
 public:
  using Attack = std::function<void(Vec2 point, bool isMain)>;

  std::vector<Ref<CustomBulletSpriteMaterial>> bulletSprites;

  void Init(Attack attackCallback, bool main);
  // Goes to a place in its shell, wherever that is now, and meets what lies between.
  void MoveTo(Vec2 localPosition);

  BOOST_DESCRIBE_CLASS(BulletCt_UnitDamge, (Projectile), (bulletSprites), (), ())

 private:
  void Meet(Collider& other) override;

  Attack attackAction;
  bool isMain = false;
  Vec2 last_;  // in the world
};

}  // namespace game
