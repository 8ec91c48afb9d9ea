#include "weapons/profiles/GrenadeProfile.h"

#include "core/data/AtLevel.h"
#include "core/data/GameConfig.h"

namespace game {

namespace {

// They stand until the tables are read.
std::array<std::vector<float>, EGrenadeOption::COUNT> BuiltInOptions(std::string_view name) {
  if (name == "ICE Grenades")
    return {{{130, 140, 150, 160, 170}, {1.5f, 1.8f, 1.9f, 2.1f, 2.4f}, {3, 3.5f, 4, 4.5f, 5}}};
  if (name == "Molotov Cocktail")
    return {{{180, 190, 200, 210, 220}, {1.6f, 1.9f, 2, 2.2f, 2.5f}, {3.5f, 4, 4.5f, 5, 5.5f}}};
  if (name == "Chemical Bombs")
    return {
        {{230, 240, 250, 260, 270}, {1.66f, 1.95f, 2.15f, 2.35f, 2.8f}, {3.5f, 4, 4.5f, 5, 5.5f}}};
  return {{{80, 90, 100, 110, 120}, {1.5f, 1.8f, 1.9f, 2.1f, 2.4f}, {0, 0, 0, 0, 0}}};
}

}  // namespace

GrenadeProfile::GrenadeProfile(std::string_view name)
    : LevelUpGrade(Text("korrin.upgrade.level", name), 0, 0, GameConfig::WEAPON_LEVEL_MAX_2),
      IsBuy(Text("korrin.weapon.buy", name), true),
      TotalBomb(Text("korrin.weapon.totalbom", name), 0),
      options(BuiltInOptions(name)) {}

float GrenadeProfile::GetOptionByLevel(int option, int level) const {
  return AtLevel(options.at(option), level);
}

int GrenadeProfile::PowerByLevel(int level) const {
  return static_cast<int>(GetOptionByLevel(EGrenadeOption::Damage, level) * 10 / 3);
}

}  // namespace game
