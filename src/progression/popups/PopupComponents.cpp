#include "progression/popups/PopupComponents.h"

#include "engine/data/Catalogue.h"
#include "menus/cards/PowerGauge.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/ItemData.h"
#include "progression/popups/MiniLoading.h"
#include "progression/popups/PopupBase.h"
#include "progression/popups/PopupBuy.h"
#include "progression/popups/PopupCache.h"
#include "progression/popups/PopupCongratulation.h"
#include "progression/popups/PopupInforRank.h"
#include "progression/popups/PopupInforWeapon.h"
#include "progression/popups/PopupInformation.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupRate.h"
#include "progression/popups/PopupWarningUpdateGame.h"
#include "progression/popups/PopupWarningUpgrade.h"
#include "progression/popups/UISale43.h"

namespace game {

void AddPopupComponents() {
  Catalogue::Add<Dialog2, MiniLoading, PopupBase, PopupBuy, PopupCongratulation, PopupInforRank,
                 PopupInforWeapon, PopupInformation, PopupManager, PopupRate,
                 PopupWarningUpdateGame, PopupWarningUpgrade, UISale43>();
}

}  // namespace game
