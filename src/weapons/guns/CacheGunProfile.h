#pragma once

#include "core/Game.h"

namespace game {

class PlayerMain;
class WeaponProfile;

// What one gun can do in this level, taken from its saved profile when the gun is set up.
class CacheGunProfile {
 public:
  CacheGunProfile(WeaponProfile& profile, PlayerMain& player);

  float Damage = 0;        // of one hit, before the critical roll
  float Speed_Bullet = 0;  // units a second
  float Critical = 0;      // chance, 0 to 1
  float Time_Reload = 0;   // s between two shots
  int LevelUpgrade = 0;    // 0 to 29
  int TotalBullet = 0;     // left; the HUD shows 9999 as unlimited
  int CAPACITY = 0;
  WeaponProfile& profile;
  PlayerMain& player;

  struct Hit {
    float damage;
    bool isCrit;
  };
  Hit GetTrueDamage() const;  // one critical roll
  void OnResetBullet();
  void SpendBullet();
  int RankUpgrade() const;                        // 0 to 2
  int Tier() const { return LevelUpgrade / 10; }  // 0 to 2: shots look better from tier to tier
};

}  // namespace game
