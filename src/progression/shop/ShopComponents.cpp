/*
 * Lists the component types of the shop and of its sales with Catalogue in one call,
 * AddShopComponents. ItemBooster and ItemCoin come from progression/unused/PackItems.h, so that
 * header must stay included as long as the two are listed.
 */
#include "progression/shop/ShopComponents.h"

#include "engine/data/Catalogue.h"
#include "progression/rewards/VipBar.h"
#include "progression/shop/InappPackage.h"
#include "progression/shop/InappPopup.h"
#include "progression/shop/PackTile.h"
#include "progression/shop/ShopItem.h"
#include "progression/shop/sales/BestSale.h"
#include "progression/shop/sales/BestSaleCalculator.h"
#include "progression/shop/sales/PopupDailySale.h"
#include "progression/shop/sales/PopupStarterPack.h"
#include "progression/unused/PackItems.h"

namespace game {

void AddShopComponents() {
  Catalogue::Add<InappPackage, InappPopup, PackTile, ShopItem>();
  Catalogue::Add<BestSale, BestSaleCalculator, ItemBooster, ItemCoin, PackStarterPackAll,
                 PackStarterPackSingle, PopupDailySale, PopupStarterPack>();
}

}  // namespace game
