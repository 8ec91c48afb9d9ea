#pragma once

#include <array>

#include "core/data/UpgradePrices.h"
#include "core/persistence/RankProfileData.h"
#include "rtl_text/Localization.h"
#include "weapons/profiles/GrenadesProfile.h"

namespace game {

// One playable soldier: what the player has made of him, and what he is worth.
class KorrinProfile : public UpgradePrices {
 public:
  // The key name stands in the keys of the saved values.
  KorrinProfile(std::string_view keyName, int speedSit);

  RangedProfileData LevelUpgrade;
  RankProfileData RankUpped;
  IntProfileData Speed_Sit;
  FloatProfileData Knife_Damage;
  GrenadesProfile grenades;

  // From his table
  LocalText name;
  std::array<std::vector<float>, 3> optionProfile;  // by level: health, run speed, jump force
  std::vector<std::int32_t> CostRankUp;
  std::int32_t RankBase = 0;
  Item CurrencyUnlock{};
  Item CurrencyRankUp{};
  std::int32_t GoldUnlock = 0;
  std::int32_t GemUnlock = 0;
  std::int32_t StarUnlock = 0;

  float GetOption(int id) const { return GetOptionByLevel(id, LevelUpgrade); }
  float GetOptionByLevel(int id, int level) const;
  float GetMaxOption(int id) const;
  float HP() const { return GetOption(0); }
  float Speed_Normal() const { return GetOption(1); }
  float Force_Jump() const { return GetOption(2); }

  int Power() const { return Power(LevelUpgrade); }
  int Power(int level) const;
};

struct KorrinBoyProfile final : KorrinProfile {
  KorrinBoyProfile() : KorrinProfile("John D", 200) {}
};

struct KorrinGirlProfile final : KorrinProfile {
  KorrinGirlProfile() : KorrinProfile("Yoo-na", 200) {}
};

struct KorrinManProfile final : KorrinProfile {
  KorrinManProfile() : KorrinProfile("Dvornikov3", 180) {}
};

}  // namespace game
