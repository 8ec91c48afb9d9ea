/*
 * Registers the component types of the rewards interface with the engine's catalogue in one call.
 * A new component of this kind has to be added to the list of types here.
 */
#include "progression/rewards/RewardComponents.h"

#include "engine/data/Catalogue.h"
#include "progression/rewards/InforItem.h"
#include "progression/rewards/RankRewardPopup.h"
#include "progression/rewards/RankUI.h"
#include "progression/rewards/VipBar.h"
#include "progression/rewards/VipPopup.h"
#include "progression/rewards/VipPopupDescript.h"
#include "progression/unused/RankRewardItem.h"

namespace game {

void AddRewardComponents() {
  Catalogue::Add<InforItem, RankRewardItem, RankRewardPopup, RankUI, VipBar, VipPopup,
                 VipPopupDescript>();
}

}  // namespace game
