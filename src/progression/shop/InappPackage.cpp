/*
 * Fills in a gem tile with the running sale and starts its purchase.
 */
#include "progression/shop/InappPackage.h"

#include "progression/popups/PopupManager.h"
#include "progression/shop/InAppManager.h"
#include "progression/shop/PackTile.h"
#include "progression/shop/SaleManager.h"

namespace game {

void InappPackage::WhenSwitchedOn() {
  const SaleManager& sales = SaleManager::Instance();
  // A sale id of -1 applies to every tile, any other id only to the tile with that index.
  const float sale = sales.IDSale() == -1 || sales.IDSale() == index ? sales.ValueSale() : 0;
  const int gems = InAppManager::kGemsOfPack[index];
  txtGem->text = Text(gems + static_cast<int>(sale * static_cast<float>(gems)));
  // The sale is a fraction and the bonus a percentage: 10 with a sale of 0.5 reads +60%.
  txtBonus->text = Text('+', percentBonusCurrent + sale * 100, '%');
  txtButton->text = GetText(Localization0::Buy);
  objTextBonus->Switch(percentBonusCurrent > 0);
  objSuperOffer->Switch(sale != 0);
}

void InappPackage::OnBuy() {
  PopupManager::Click();
  InAppManager::Obtain(PackAfter(SKU::GOLD1, index), nullptr);
}

}  // namespace game
