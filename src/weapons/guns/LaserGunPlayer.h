#pragma once

#include "weapons/guns/StreamGun.h"

namespace game {

// Its beam does the harm, frame by frame; the gun only pays for it.
class LaserGunPlayer final : public StreamGun {
 public:
  LaserGunPlayer();
  void OnInit(WeaponProfile& profile, PlayerMain& player) override;
  void OnCreateBullet() override;

  BOOST_DESCRIBE_CLASS(LaserGunPlayer, (StreamGun), (), (), ())
};

}  // namespace game
