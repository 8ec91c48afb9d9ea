/*
 * Adds up the power of the player's weapons and looks up the power that a campaign level or a boss
 * asks for. The values are computed from the profiles on each call, and nothing is cached here.
 */
#include "progression/rewards/PowerManager.h"

#include "bosses/EBoss.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "online/backend/RemoteConfigFirebase.h"
#include "player/KorrinProfile.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {

int PowerManager::TotalPower() {
  int total = 0;
  // Grenades count without a test of ownership, while melee weapons must be unlocked and guns
  // bought. Characters are not part of the sum.
  for (const auto& grenade : ProfileManager::grenadesProfile) total += grenade->Power();
  for (const auto& melee : ProfileManager::melesProfile)
    if (melee->Unlock) total += melee->Power();
  for (const auto* guns : {&ProfileManager::weaponsRifle, &ProfileManager::weaponsSpecial})
    for (const auto& gun : *guns)
      if (gun->GetGunBuy()) total += gun->Power();
  return total;
}

// In these lookups the id is the position in the profile list, and at() throws for one outside it.
int PowerManager::Grenade(int id) { return ProfileManager::grenadesProfile.at(id)->Power(); }
int PowerManager::Knife(int id) { return ProfileManager::melesProfile.at(id)->Power(); }
int PowerManager::Gun1(int id) { return ProfileManager::weaponsRifle.at(id)->Power(); }
int PowerManager::Gun2(int id) {
  // The special gun slot may be empty, so a negative id gives 0 instead of reaching at().
  return id < 0 ? 0 : ProfileManager::weaponsSpecial.at(id)->Power();
}
int PowerManager::Character(int id) { return ProfileManager::korrins.at(id)->Power(); }

int PowerManager::TotalPowerRequireCampaign(int difficulty, int level) {
  return RemoteConfigFirebase::Instance()->PowerCampaignValue(difficulty, level);
}

int PowerManager::TotalPowerRequireBossMode(int difficulty, EBoss boss) {
  // The loader is called before each lookup because the next line reads the table that it
  // provides. The table is indexed by boss first, then by difficulty.
  DataLoader::LoadDataBossMode();
  return DataLoader::bossModeData.boss.at(static_cast<int>(boss)).power.at(difficulty);
}

}  // namespace game
