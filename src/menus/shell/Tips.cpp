#include "menus/shell/Tips.h"

#include <algorithm>

#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "engine/World.h"

namespace game::tips {

int Gems() { return ProfileManager::userProfile->Ms; }

int Fragments(Item item) {
  return World::Current().preferences.GetInt(Text("zandor.quillet.frag.", NameOf(item)));
}

bool IsAffordable(const UpgradePrices& prices, int level) {
  const Item item = prices.GetItemID(level);
  if (item == Item::Gold) return ProfileManager::userProfile->Coin() >= prices.ValueUpgrade(level);
  return item == Item::Gem && Gems() >= prices.ValueUpgrade(level);
}

bool IsBelowCap(int level, int rank) {
  return level + 1 < (rank + 1) * GameConfig::WEAPON_LEVEL_RANKUP;
}

bool CanRankUp(int level, int rank, const std::vector<std::int32_t>& costs, Item fragment,
               int gems) {
  if (rank >= 2 || rank >= std::ssize(costs) || costs[rank] <= 0) return false;
  return level + 1 == (rank + 1) * GameConfig::WEAPON_LEVEL_RANKUP &&
         Fragments(fragment) >= costs[rank] && Gems() >= gems;
}

std::vector<bool> SumUp(std::vector<bool> tips) {
  tips.at(0) = std::find(tips.begin() + 1, tips.end(), true) != tips.end();
  return tips;
}

}  // namespace game::tips
