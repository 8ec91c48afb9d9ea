#pragma once

#include "engine/Layers.h"
#include "weapons/guns/StreamGun.h"

namespace game {

// Short of reach, but it burns everybody who stands in its flame.
class FlameGunPlayer final : public StreamGun {
 public:
  Ref<Collider> collider2d;  // of the flame
  LayerMask layerMask;       // what burns

  FlameGunPlayer();
  void OnInit(WeaponProfile& profile, PlayerMain& player) override;
  void OnCreateBullet() override;

  BOOST_DESCRIBE_CLASS(FlameGunPlayer, (StreamGun), (collider2d, layerMask), (), ())
};

}  // namespace game
