/*
 * Adds the popup component types to the engine's `Catalogue` in a single call. The types are
 * passed as template arguments, so a type that joins the list needs its header among the includes
 * above.
 */
#include "progression/popups/PopupComponents.h"

#include "engine/data/Catalogue.h"
#include "menus/cards/PowerGauge.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/MiniLoading.h"
#include "progression/popups/PopupBase.h"
#include "progression/popups/PopupBuy.h"
#include "progression/popups/PopupCongratulation.h"
#include "progression/popups/PopupInformation.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupRate.h"
#include "progression/popups/PopupWarningUpdateGame.h"
#include "progression/popups/PopupWarningUpgrade.h"
#include "progression/unused/ItemData.h"
#include "progression/unused/PopupCache.h"
#include "progression/unused/PopupInforRank.h"
#include "progression/unused/PopupInforWeapon.h"
#include "progression/unused/UISale43.h"

namespace game {

void AddPopupComponents() {
  Catalogue::Add<Dialog2, MiniLoading, PopupBase, PopupBuy, PopupCongratulation, PopupInforRank,
                 PopupInforWeapon, PopupInformation, PopupManager, PopupRate,
                 PopupWarningUpdateGame, PopupWarningUpgrade, UISale43>();
}

}  // namespace game
