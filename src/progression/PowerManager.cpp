/*
 * Adds up the power of the player's arsenal, and looks up in a text table the power that a
 * campaign level asks for. Grenades count without a test of ownership, while melee weapons and
 * guns count only once they are unlocked or bought.
 */
#include "progression/PowerManager.h"

#include <sstream>

#include "core/data/ReadTable.h"
#include "core/persistence/ProfileManager.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {

int PowerManager::TotalPower() {
  int total = 0;
  for (const auto& grenade : ProfileManager::grenadesProfile) total += grenade->Power();
  for (const auto& melee : ProfileManager::melesProfile)
    if (melee->Unlock) total += melee->Power();
  for (const auto* guns : {&ProfileManager::weaponsRifle, &ProfileManager::weaponsSpecial})
    for (const auto& gun : *guns)
      if (gun->GetGunBuy()) total += gun->Power();
  return total;
}

// The table has a line for each level: its number, and the power.
int PowerManager::TotalPowerRequireCampaign(int difficulty, int level) {
  // Stays the answer when the table has no line for the level.
  int power = 1000;
  Guarded("The power that levels ask for", [&] {
    const std::string path = Tables::Path(SPaths::PathPowerCampaign, "Campaign", difficulty);
    std::istringstream table(Tables::Read(path, ".txt"));
    // Levels count from 0 here and from 1 in the table, so level 4 takes the line that starts with
    // 5.
    for (int number, wanted; table >> number >> wanted;)
      if (number == level + 1) power = wanted;
  });
  return power;
}

}  // namespace game
