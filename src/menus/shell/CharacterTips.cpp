/*
 * Finds the soldiers that the player can afford to unlock, upgrade or rank up. One flag for each
 * is gathered from the profiles, and `tips::SumUp` turns the flags into the list that is returned.
 */
#include "menus/shell/CharacterTips.h"

#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/shell/Tips.h"
#include "player/KorrinProfile.h"
#include "progression/Prices.h"

namespace game {
namespace {

// There are two ways: enough stars together with the price in currency, or the price in gems, for
// which stars do not count.
bool CanUnlock(const KorrinProfile& soldier) {
  const bool hasStars = ProfileManager::_CampaignProfile->GetTotalStar() >= soldier.StarUnlock;
  return (hasStars && CanAfford({soldier.CurrencyUnlock, soldier.GoldUnlock})) ||
         CanAfford({Item::Gem, soldier.GemUnlock});
}

}  // namespace

// The mark waits for the price after the one that is charged, which stands at his present level.
bool CharacterTips::CanUpgrade(const KorrinProfile& soldier) {
  // The price is looked up before the cap is tested, so `IsAffordable` is also called for a
  // soldier who is at the cap.
  return tips::IsAffordable(soldier, soldier.LevelUpgrade + 1) &&
         tips::IsBelowCap(soldier.LevelUpgrade, soldier.RankUpped);
}

bool CharacterTips::CanRankUp(const KorrinProfile& soldier) {
  return tips::CanRankUp(soldier.LevelUpgrade, soldier.RankUpped, soldier.CostRankUp,
                         soldier.CurrencyRankUp);
}

std::vector<bool> CharacterTips::GetLisEnableTips() {
  // The first place is kept for the sum, so soldier 0 stands at index 1.
  std::vector<bool> found{false};
  for (int i = 0; i < ProfileManager::CHARACTER_MAX; ++i) {
    const KorrinProfile& soldier = *ProfileManager::korrins[i];
    found.push_back(ProfileManager::InforChars[i]->IsUnLocked
                        ? CanUpgrade(soldier) || CanRankUp(soldier)
                        : CanUnlock(soldier));
  }
  return tips::SumUp(found);
}

}  // namespace game
