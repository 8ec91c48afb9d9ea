#pragma once

#include <string_view>

#include "weapons/guns/KorrinWeapon.h"

namespace game {

class SyncKorrinState;

// Knows where its muzzle is and where it points.
class MuzzleGun : public KorrinWeapon {
 public:
  void OnInit(WeaponProfile& profile, PlayerMain& player) override;
  Vec2 Muzzle() const { return Aim().from; }

 protected:
  // The muzzle bones are "GunTip_`tip`-1", in front, and "-2", behind it.
  explicit MuzzleGun(std::string_view tip) : tip_(tip) {}

  struct Shot {
    Vec2 from;
    Vec2 direction;
  };
  // Along the barrel; in the air to where the soldier aims.
  Shot Aim() const;
  Bone FindTip(int number) const;
  // Absent without a network, and for the copy of a remote soldier.
  Ref<SyncKorrinState> network() const;

  Bone bone1;
  Bone bone2;

 private:
  const std::string_view tip_;
};

}  // namespace game
