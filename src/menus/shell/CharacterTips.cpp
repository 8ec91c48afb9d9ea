#include "menus/shell/CharacterTips.h"

#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/shell/Tips.h"
#include "player/KorrinProfile.h"

namespace game {
namespace {

bool CanImprove(const KorrinProfile& soldier) {
  const int level = soldier.LevelUpgrade;
  const int rank = soldier.RankUpped;
  return (tips::IsAffordable(soldier, level + 1) && tips::IsBelowCap(level, rank)) ||
         tips::CanRankUp(level, rank, soldier.CostRankUp, soldier.CurrencyRankUp);
}

bool CanUnlock(const KorrinProfile& soldier) {
  const bool hasStars = ProfileManager::_CampaignProfile->GetTotalStar() >= soldier.StarUnlock;
  return (hasStars && tips::Fragments(soldier.CurrencyUnlock) >= soldier.GoldUnlock) ||
         tips::Gems() >= soldier.GemUnlock;
}

}  // namespace

std::vector<bool> CharacterTips::GetLisEnableTips() {
  std::vector<bool> found{false};
  for (int i = 0; i < ProfileManager::CHARACTER_MAX; ++i) {
    const KorrinProfile& soldier = *ProfileManager::korrins[i];
    found.push_back(ProfileManager::InforChars[i]->IsUnLocked ? CanImprove(soldier)
                                                              : CanUnlock(soldier));
  }
  return tips::SumUp(found);
}

}  // namespace game
