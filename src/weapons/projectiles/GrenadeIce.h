#pragma once

#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/projectiles/BaseGrenade.h"

namespace game {

// Freezes those who can be frozen, in view or not.
class GrenadeIce final : public BaseGrenade {
 public:
  GrenadeIce() : BaseGrenade(EWeaponProfile::GRENADE_ICE, EWeapon::GRENADE_ICE) {}

  BOOST_DESCRIBE_CLASS(GrenadeIce, (BaseGrenade), (), (), ())

 protected:
  void ShowBlast(FxManager& fx, Vec2 place) override;
  void Hurt(const SceneObject& target) override;
};

}  // namespace game
