#pragma once

#include <string_view>

#include "weapons/guns/KorrinWeapon.h"

namespace game {

class BulletManager;
class SyncKorrinState;

// A gun whose shots fly. Every one of them passes `Fire`, which also tells the other players.
class ProjectileGun : public KorrinWeapon {
 public:
  void OnInit(WeaponProfile& profile, PlayerMain& player) override;

 protected:
  // The muzzle bones are "GunTip_`tip`-1", in front, and "-2", behind it.
  explicit ProjectileGun(std::string_view tip) : tip_(tip) {}

  struct Shot {
    Vec2 from;
    Vec2 direction;
  };
  // Along the barrel; in the air to where the soldier aims.
  Shot Aim() const;

  using Tell = void (SyncKorrinState::*)(Vec2 pos, Vec2 direction);
  using Create = void (BulletManager::*)(PlayerMain& player, Vec2 pos, Vec2 Direction,
                                         bool hasDamage);
  void Fire(const Shot& shot, Tell tell, Create create) const;

  Bone FindTip(int number) const;
  BulletManager& bullets() const;
  // Absent without a network, and for the copy of a remote soldier.
  Ref<SyncKorrinState> network() const;

  Bone bone1;
  Bone bone2;

 private:
  const std::string_view tip_;
};

}  // namespace game
