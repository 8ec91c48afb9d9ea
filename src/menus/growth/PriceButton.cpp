/*
 * Fills a button with one or two prices and shows it while the first is above zero. OfferLike
 * copies the prices and the tip of another button, so that a panel's button can match it.
 */
#include "menus/growth/PriceButton.h"

#include "progression/popups/PopupManager.h"

namespace game {

void PriceButton::Offer(MoneyUpgrade first, MoneyUpgrade second) {
  prices_ = {first, second};
  object().Switch(IsOffered());
  caption.Show();
  for (size_t i = 0; i < prices_.size(); ++i) {
    icons[i]->object().Switch(prices_[i].value > 0);
    amounts[i]->object().Switch(prices_[i].value > 0);
    // Looked up for a price of 0 too, so even that item needs a picture.
    icons[i]->sprite = PopupManager::Instance()->sprite_Item.at(static_cast<int>(prices_[i].item));
    amounts[i]->text = Text(prices_[i].value);
  }
}

void PriceButton::ShowLocked(bool isLocked) {
  lock->Switch(isLocked);
  object().Find<Image>()->sprite = isLocked ? spriteLocked : spriteOpen;
}

void PriceButton::OfferLike(const PriceButton& other) {
  Offer(other.prices_[0], other.prices_[1]);
  tip->Switch(other.tip->isSwitchedOn());
}

}  // namespace game
