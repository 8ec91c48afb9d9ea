/*
 * Joins a soldier's saved progress with his options by level, and sums these up as one figure for
 * his power.
 */
#include "player/KorrinProfile.h"

#include "core/data/AtLevel.h"
#include "engine/Log.h"

namespace game {

KorrinProfile::KorrinProfile(std::string_view keyName, int speedSit)
    : LevelUpgrade(Text("korrin.profile.data.level.upgrade2", keyName), -1, 0,
                   GameConfig::KORRIN_LEVEL_MAX_2),
      RankUpped(Text("korrin.profile.data.rankupped.", keyName), LevelUpgrade),
      Speed_Sit(Text("korrin_speed_sit", keyName, GameInfor::VERSION), speedSit),
      Knife_Damage(Text("korrin_knife_damage", keyName, GameInfor::VERSION), 50),
      grenades(keyName) {
  // Rows of zeros give each option something to read before real values are put in.
  optionProfile.fill(std::vector<float>(GameConfig::KORRIN_LEVEL_MAX));
}

float KorrinProfile::GetOptionByLevel(int id, int level) const {
  return AtLevel(optionProfile.at(id), level);
}

float KorrinProfile::GetMaxOption(int id) const {
  return GetOptionByLevel(id, GameConfig::KORRIN_LEVEL_MAX_2);
}

int KorrinProfile::Power(int level) const {
  if (level > GameConfig::KORRIN_LEVEL_MAX_2) {
    Log::Warning(std::string(name), " has no level ", level);
    return 0;
  }
  // Health 200, jump force 40 and run speed 8 give 100 + 10 + 1 = 111; the cast drops any
  // fraction.
  return static_cast<int>(GetOptionByLevel(0, level) * 0.5f + GetOptionByLevel(2, level) * 0.25f +
                          GetOptionByLevel(1, level) * 0.125f);
}

}  // namespace game
