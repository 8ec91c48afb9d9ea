#pragma once

#include "core/data/UpgradePrices.h"
#include "core/persistence/RangedProfileData.h"
#include "rtl_text/Localization.h"

namespace game {

// One melee weapon: what the player has made of it, and what it is worth.
class MeleProfile : public UpgradePrices {
 public:
  struct Kind {
    std::string_view name;    // in the keys of its saved values
    int range;                // at level 0
    int speed;                // at level 0
    bool isUnlocked = false;  // from the start
  };
  explicit MeleProfile(const Kind& kind);

  BoolProfileData Unlock;
  RangedProfileData LevelUpGradeMelee;

  // From its table
  LocalText NAME;
  std::int32_t RankBase = 0;
  std::vector<float> DamageByLevel;

  int range(int level) const { return range_ + Gain(level); }
  int speed(int level) const { return speed_ + Gain(level); }
  float Damage() const { return DamageAt(LevelUpGradeMelee); }
  int Power() const { return PowerByLevel(LevelUpGradeMelee); }
  int PowerByLevel(int level) const { return static_cast<int>(DamageAt(level) * 1.5f); }

 private:
  static int Gain(int level);
  float DamageAt(int level) const;  // 0 outside the table
  const int range_;
  const int speed_;
};

}  // namespace game
