#pragma once

#include "weapons/guns/StreamGun.h"

namespace game {

class BaseEnemy;

// Short of reach, but it burns everybody who stands in its flame.
class FlameGunPlayer final : public StreamGun {
 public:
  Ref<Collider> collider2d;  // of the flame

  FlameGunPlayer();
  void OnInit(WeaponProfile& profile, PlayerMain& player) override;
  void OnCreateBullet() override;

  BOOST_DESCRIBE_CLASS(FlameGunPlayer, (StreamGun), (collider2d), (), ())

 private:
  void FindBurning();

  std::vector<Ref<BaseEnemy>> burning_;
};

}  // namespace game
