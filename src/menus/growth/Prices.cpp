/*
 * Compares prices with what the player owns, takes them, and works out what rank-ups cost in gems.
 */
#include "menus/growth/Prices.h"

#include "core/data/GameConfig.h"
#include "menus/shell/MenuManager.h"
#include "online/backend/RemoteConfigFirebase.h"
#include "progression/popups/PopupInformation.h"
#include "progression/popups/PopupManager.h"

namespace game {

bool CanAfford(MoneyUpgrade price) { return PopupManager::Owned(price.item) >= price.value; }

bool Pay(std::initializer_list<MoneyUpgrade> prices, std::string_view location) {
  // The whole list is checked before anything is taken, so being short of the second price leaves
  // the first unspent.
  for (const MoneyUpgrade& price : prices) {
    if (CanAfford(price)) continue;
    MenuManager::Instance()->popupInformation->ShowWarning(price.item, price.value, "");
    return false;
  }
  for (const MoneyUpgrade& price : prices)
    PopupManager::SaveReward(price.item, -price.value, location);
  return true;
}

std::array<int, 2> GemsOfRankUps() {
  const auto first = static_cast<int>(RemoteConfigFirebase::Instance()->GetLongValue(
      RemoteConfigFirebase::GEM_RANKUP, GameConfig::DEFAULT_GEM_RANKUP));
  // The second costs double: 50 gems for the first would make it 100.
  return {first, 2 * first};
}

}  // namespace game
