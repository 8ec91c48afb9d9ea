/*
 * Binds BaseGrenade to the GRENADE_MOLOYOV profile and weapon, and overrides just the blast, which
 * is where the fire is lit.
 */
#pragma once

#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/projectiles/BaseGrenade.h"

namespace game {

// Leaves burning ground.
class GrenadeFire final : public BaseGrenade {
 public:
  GrenadeFire() : BaseGrenade(EWeaponProfile::GRENADE_MOLOYOV, EWeapon::GRENADE_MOLOYOV) {}

  BOOST_DESCRIBE_CLASS(GrenadeFire, (BaseGrenade), (), (), ())

 protected:
  void ShowBlast(FxManager& fx, Vec2 place) override;
};

}  // namespace game
