/*
 * Binds BaseGrenade to the M61's profile and weapon value, so that only the look of the blast is
 * left to define.
 */
#pragma once

#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/projectiles/BaseGrenade.h"

namespace game {

// Plain steel.
class GrenadeBasic final : public BaseGrenade {
 public:
  // The profile and the weapon are separate enums, and both must name the same grenade.
  GrenadeBasic() : BaseGrenade(EWeaponProfile::GRENADE_M61, EWeapon::GRENADE_M61) {}

  BOOST_DESCRIBE_CLASS(GrenadeBasic, (BaseGrenade), (), (), ())

 protected:
  void ShowBlast(FxManager& fx, Vec2 place) override;
};

}  // namespace game
