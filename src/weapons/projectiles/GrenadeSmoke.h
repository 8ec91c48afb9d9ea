/*
 * Binds BaseGrenade to the GRENADE_CHEMICAL profile and weapon, and overrides just the blast,
 * which is where the lasting effect is made.
 */
#pragma once

#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/projectiles/BaseGrenade.h"

namespace game {

// Leaves a toxic cloud.
class GrenadeSmoke final : public BaseGrenade {
 public:
  GrenadeSmoke() : BaseGrenade(EWeaponProfile::GRENADE_CHEMICAL, EWeapon::GRENADE_CHEMICAL) {}

  BOOST_DESCRIBE_CLASS(GrenadeSmoke, (BaseGrenade), (), (), ())

 protected:
  void ShowBlast(FxManager& fx, Vec2 place) override;
};

}  // namespace game
