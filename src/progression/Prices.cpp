/*
 * Compares prices with what the player owns and takes them as negative rewards. Pay stops at the
 * first price that is not covered and shows a warning, otherwise it hands over to Charge. Charge
 * does not look at amounts, so a caller that skips Pay must have checked them. The rest hides
 * buttons for a while and works out what ranks cost in gems.
 */
#include "progression/Prices.h"

#include "core/data/GameConfig.h"
#include "engine/ui/Fingers.h"
#include "menus/shell/MenuManager.h"
#include "online/backend/RemoteConfigFirebase.h"
#include "progression/popups/PopupInformation.h"
#include "progression/popups/PopupManager.h"

namespace game {

bool CanAfford(MoneyUpgrade price) { return PopupManager::Owned(price.item) >= price.value; }

bool Pay(std::initializer_list<MoneyUpgrade> prices, std::string_view location) {
  for (const MoneyUpgrade& price : prices) {
    if (CanAfford(price)) continue;
    MenuManager::Instance()->popupInformation->ShowWarning(price.item, price.value, "");
    return false;
  }
  return Charge(prices, location);
}

bool Charge(std::initializer_list<MoneyUpgrade> prices, std::string_view location) {
  Fingers& fingers = World::Current().Get<Fingers>();
  // Refused before the first price is taken, so false means that nothing was spent.
  if (fingers.IsTappingOn()) return false;
  for (const MoneyUpgrade& price : prices)
    PopupManager::SaveReward(price.item, -price.value, location);
  // From here on a quick further tap is refused until the player pauses, so it cannot pay a second
  // time.
  fingers.AwaitPause();
  return true;
}

Routine HideFor(float seconds, Ref<SceneObject> button) {
  button->Switch(false);
  co_await Seconds(seconds);
  // The button may have been destroyed during the wait, so the reference is tested again.
  if (button) button->Switch(true);
}

Routine HideUntilPause(float seconds, Ref<SceneObject> button) {
  button->Switch(false);
  co_await Until([seconds] {
    const Fingers& fingers = World::Current().Get<Fingers>();
    return !fingers.IsTappingOn() && fingers.sinceTouch() >= seconds;
  });
  if (button) button->Switch(true);
}

int GemsForGunRank(int gun, int rankUpped) {
  constexpr int kGemsForFirstGun = 10;
  return gun == 0 ? kGemsForFirstGun : GemsForSoldierRank(rankUpped);
}

int GemsForSoldierRank(int rankUpped) {
  const auto first = static_cast<int>(RemoteConfigFirebase::Instance()->GetLongValue(
      RemoteConfigFirebase::GEM_RANKUP, GameConfig::DEFAULT_GEM_RANKUP));
  // Grows evenly with the rank: if the first costs 20, a rankUpped of 2 costs 60.
  return first * (rankUpped + 1);
}

}  // namespace game
