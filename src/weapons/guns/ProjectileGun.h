#pragma once

#include "weapons/guns/MuzzleGun.h"

namespace game {

class BulletManager;

// A gun whose shots fly. Most pass `Fire`, which also tells the other players.
class ProjectileGun : public MuzzleGun {
 protected:
  using MuzzleGun::MuzzleGun;

  using Tell = void (SyncKorrinState::*)(Vec2 pos, Vec2 direction);
  using Create = void (BulletManager::*)(PlayerMain& player, Vec2 pos, Vec2 Direction,
                                         bool hasDamage);
  void Fire(const Shot& shot, Tell tell, Create create) const;
  void Flash(Vec2 direction) const;
  BulletManager& bullets() const;
};

}  // namespace game
