#pragma once

#include <array>

#include "core/data/UpgradePrices.h"
#include "core/persistence/RangedProfileData.h"
#include "rtl_text/Localization.h"

namespace game {

// The rows of a grenade's values by level.
struct EGrenadeOption {
  static constexpr int Damage = 0;
  static constexpr int Damage_Range = 1;
  static constexpr int Effect_Time = 2;  // s
  static constexpr int COUNT = 3;
};

// One kind of grenade: what the player has of it, and what it is worth.
class GrenadeProfile : public UpgradePrices {
 public:
  using Options = std::array<std::vector<float>, EGrenadeOption::COUNT>;

  GrenadeProfile(std::string_view name, Options builtIn);

  RangedProfileData LevelUpGrade;
  BoolProfileData IsBuy;
  IntProfileData TotalBomb;  // that the player owns

  // From its table
  Options options;
  LocalText NAME_GRENADE;
  bool isVip = false;
  std::int32_t RankBase = 0;
  std::int32_t Price = 0;  // of one grenade

  float GetOption(int option) const { return GetOptionByLevel(option, LevelUpGrade); }
  int Power() const { return PowerByLevel(LevelUpGrade); }
  int PowerByLevel(int level) const;

 private:
  float GetOptionByLevel(int option, int level) const;
};

}  // namespace game
