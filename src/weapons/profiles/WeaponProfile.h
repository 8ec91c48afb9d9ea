#pragma once

#include "core/persistence/RankProfileData.h"
#include "weapons/profiles/GunValue.h"

namespace game {

// What the player has made of a gun.
class WeaponProfile {
 public:
  struct Kind {
    std::string_view name;  // in the keys of its saved values
    std::int32_t totalBullet;
    std::string_view keySuffix;
    bool isBought = false;  // from the start
  };
  explicit WeaponProfile(const Kind& kind);

  GunValue Gun_Value;

  int GetLevelUpgrade() const { return levelUpgrade_; }
  void SetLevelUpgrade(int level) { levelUpgrade_.setValue(level); }
  bool GetGunBuy() const { return gunBuy_; }
  void SetGunBuy(bool isBought) { gunBuy_.setValue(isBought); }

  // Ranks gained, 0 to 2, on top of the one that the gun starts with.
  int GetRankUpped() const { return rankUpped_; }
  void SetRankUpped(int rank) { rankUpped_.setValue(rank - GetRankBase()); }
  int GetRank() const { return rankUpped_.saved() + GetRankBase(); }
  int GetRankBase() const { return Gun_Value.RankBase; }

  // A row of EOptionWeaponProfile, at the gun's own level or another.
  float GetOption(int row) const { return GetOptionByLevel(row, levelUpgrade_); }
  float GetOptionByLevel(int row, int level) const;
  float GetMaxOption(int row) const { return GetOptionByLevel(row, 14); }
  float GetMinOption(int row) const { return GetOptionByLevel(row, 0); }
  float Get_Time_Reload() const { return GetOption(EOptionWeaponProfile::FIRE_RATE); }
  float Get_Critical() const { return GetOption(EOptionWeaponProfile::CRITICAL); }
  float Radius_Damage = 0.5f;  // units

  IntProfileData& TotalBullet() { return totalBullet_; }
  IntProfileData& TimeCompleteUpgrade() { return timeToCompleteUpgrade_; }
  IntProfileData& SaleTime() { return saleTime_; }
  BoolProfileData& DontShowSale() { return dontShowSale_; }

  // Damage a second under steady fire, raised by the chance of critical hits, times ten.
  int Power() const { return PowerByLevel(gunBuy_ ? levelUpgrade_.Data() : 0); }
  int PowerByLevel(int level) const;

 private:
  RangedProfileData levelUpgrade_;
  RankProfileData rankUpped_;
  IntProfileData totalBullet_;
  BoolProfileData gunBuy_;
  IntProfileData timeToCompleteUpgrade_;
  IntProfileData saleTime_;
  BoolProfileData dontShowSale_;
};

}  // namespace game
