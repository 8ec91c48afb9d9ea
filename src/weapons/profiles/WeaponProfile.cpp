/*
 * Ties a gun's saved state to its value table: the constructor makes the saved values, and the
 * option and power getters read Gun_Value at a given level.
 */
#include "weapons/profiles/WeaponProfile.h"

#include "core/data/AtLevel.h"
#include "core/data/GameInfor.h"

namespace game {
namespace {

std::string Key(std::string_view what, const WeaponProfile::Kind& kind) {
  return Text(what, kind.name, GameInfor::VERSION, kind.keySuffix);
}

}  // namespace

// rankUpped_ is given levelUpgrade_, so levelUpgrade_ must stay declared before it in the class.
WeaponProfile::WeaponProfile(const Kind& kind)
    : levelUpgrade_(Key("korrin.upgrade.level", kind), 0, 0, GameConfig::WEAPON_LEVEL_MAX_2),
      rankUpped_(Key("korrin.upgrade.rank", kind), levelUpgrade_),
      totalBullet_(Key("korrin.weapon.profile.totalbullet", kind), kind.totalBullet),
      gunBuy_(Key("korrin.weapon.buy", kind), kind.isBought),
      timeToCompleteUpgrade_(Key("korrin.weapon.time.complete.upgrade", kind), 0),
      saleTime_(Key("korrin.weapon.saletime", kind), 0),
      dontShowSale_(Key("korrin.weapon.dontshowsale", kind), false) {}

float WeaponProfile::GetOptionByLevel(int row, int level) const {
  return AtLevel(Gun_Value.properties.at(row), level);
}

int WeaponProfile::PowerByLevel(int level) const {
  const float secondsPerShot = GetOptionByLevel(EOptionWeaponProfile::FIRE_RATE, level);
  // The rows are filled with zeros until a table is loaded, and this keeps them out of the
  // division below.
  if (secondsPerShot <= 0) return 0;
  const float damage = GetOptionByLevel(EOptionWeaponProfile::DAMAGED, level);
  const float critical = GetOptionByLevel(EOptionWeaponProfile::CRITICAL, level);
  // Damage 20 at 0.25 s a shot with critical 0.5 gives 80 * 1.5 * 10 = 1200.
  return static_cast<int>(damage / secondsPerShot * (critical + 1) * 10);
}

}  // namespace game
