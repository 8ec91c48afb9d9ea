/*
 * Builds a grenade's saved values under keys made from its name, and rates its power from the
 * damage row of its table.
 */
#include "weapons/profiles/GrenadeProfile.h"

#include "core/data/AtLevel.h"
#include "core/data/GameConfig.h"

namespace game {

GrenadeProfile::GrenadeProfile(std::string_view name, Options builtIn)
    : LevelUpGrade(Text("korrin.upgrade.level", name), 0, 0, GameConfig::WEAPON_LEVEL_MAX_2),
      IsBuy(Text("korrin.weapon.buy", name), true),
      TotalBomb(Text("korrin.weapon.totalbom", name), 0),
      options(std::move(builtIn)) {}

float GrenadeProfile::GetOptionByLevel(int option, int level) const {
  return AtLevel(options.at(option), level);
}

int GrenadeProfile::PowerByLevel(int level) const {
  // A damage of 80 gives 800 / 3, cut to 266.
  return static_cast<int>(GetOptionByLevel(EGrenadeOption::Damage, level) * 10 / 3);
}

}  // namespace game
