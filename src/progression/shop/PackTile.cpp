/*
 * Presents a pack under the name of its first item and keeps the buy button in step with whether
 * it is sold out.
 */
#include "progression/shop/PackTile.h"

#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/shop/InAppManager.h"

namespace game {

void PackTile::Show(std::function<void()> obtained) {
  obtained_ = std::move(obtained);
  object().Switch(true);
  const std::vector<InforReward> lines = InAppManager::ContentsOf(sku);
  // `at` throws for a pack without contents, so the SKU must be in the table.
  txtName->text = PopupManager::NameOfItem(lines.at(0).item);
  FillCards(cards, lines);
  ShowButton();
}

void PackTile::ShowButton() {
  button->interactable = !InAppManager::IsSoldOut(sku);
  txtButton->text = GetText(button->interactable ? Localization0::Buy : Localization0::Sold_Out);
}

void PackTile::OnBuy() {
  PopupManager::Click();
  InAppManager::Obtain(sku, [self = Ref(*this)] {
    // The store may answer after the tile is gone, so the reference is tested first.
    if (!self) return;
    self->ShowButton();
    // Works on a copy, because the callback may call Show and replace obtained_ while it runs.
    if (const auto obtained = self->obtained_) obtained();
  });
}

}  // namespace game
