#pragma once

#include <array>

#include "weapons/projectiles/DirectBullet.h"

namespace game {

// Goes through two and stops at the third. Armour stops it at once.
class BulletSniper final : public DirectBullet {
 public:
  void OnInit(PlayerMain& player, Vec2 Direction, float offsetAngle, bool hasDamage) override;

  BOOST_DESCRIBE_CLASS(BulletSniper, (DirectBullet), (), (), ())

 protected:
  bool IsIgnored(const Collider& other) const override;
  void Hit(Collider& other) override;

 private:
  static constexpr int kContacts = 3;
  std::array<Ref<SceneObject>, kContacts> struck_;  // it may still be inside them
  int countenemy = 0;                               // contacts left
};

}  // namespace game
