/*
 * Declares a projectile that carries its own damage and a constant velocity, both given by its own
 * InitObject beside the inherited overloads.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string_view>

#include "weapons/projectiles/Projectile.h"

namespace game {

// The devils' fire. Invisibility is no help against it.
class StraightBullet final : public Projectile {
 public:
  static constexpr std::string_view kTemplate = "GameObject/Bosses/StraightBullet";

  using Projectile::InitObject;
  void InitObject(float damage, float speed, Vec2 direction);
  void OnUpdate(float deltaTime) override;
  // Switches the object off; showEff adds the blast at its place.
  void Hide(bool showEff);

  BOOST_DESCRIBE_CLASS(StraightBullet, (Projectile), (), (), ())

 private:
  void Meet(Collider& other) override;

  float damage_ = 0;
  Vec2 velocity_;
};

}  // namespace game
