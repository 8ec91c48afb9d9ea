/*
 * Sets up the saved state of a melee weapon and works out its stats from a level.
 */
#include "weapons/profiles/MeleProfile.h"

#include "core/data/GameConfig.h"

namespace game {

MeleProfile::MeleProfile(const Kind& kind)
    : Unlock(Text("korrin.mele.unlock", kind.name), kind.isUnlocked),
      LevelUpGradeMelee(Text("korrin.mele.level", kind.name), 0, 0, GameConfig::WEAPON_LEVEL_MAX_2),
      range_(kind.range),
      speed_(kind.speed) {}

int MeleProfile::Gain(int level) {
  constexpr int kGainPerRank = 10;
  // The division drops the remainder, so the gain grows in steps of 10 and not with each level.
  return level / GameConfig::WEAPON_LEVEL_RANKUP * kGainPerRank;
}

float MeleProfile::DamageAt(int level) const {
  const bool isInTable = level >= 0 && level < static_cast<int>(DamageByLevel.size());
  return isInTable ? DamageByLevel[level] : 0;
}

}  // namespace game
