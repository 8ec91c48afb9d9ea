#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "core/data/GameConfig.h"
#include "core/data/UpgradePrices.h"
#include "rtl_text/Localization.h"

namespace game {

// The rows of a gun's values by level.
struct EOptionWeaponProfile {
  static constexpr int SPEED_BULLET = 0;
  static constexpr int AMMO = 1;
  static constexpr int DAMAGED = 2;
  static constexpr int FIRE_RATE = 3;  // s between two shots
  static constexpr int CRITICAL = 4;   // chance
  static constexpr int COUNT = 5;
};

// What a gun is worth, from its table. Nothing changes it once the tables are loaded.
struct GunValue : UpgradePrices {
  GunValue() { properties.fill(std::vector<float>(GameConfig::WEAPON_LEVEL_MAX)); }

  std::array<std::vector<float>, EOptionWeaponProfile::COUNT> properties;
  std::vector<std::int32_t> campaignUpgrade;
  std::vector<std::string> PassiveDesc;  // as `SpellOut` reads them
  LocalText gunName;
  bool isVip = false;
  std::int32_t RankBase = 0;
  std::vector<std::int32_t> CostRankUp;
  Item CurrencyUnlock{};
  Item CurrencyRankUp{};
  std::int32_t GemPrice = 0;
  std::int32_t BulletPrice = 0;
};

}  // namespace game
