/*
 * Registers the component types of the daily gifts, video gifts, crates and spins with the
 * catalogue in a single call. Three of them come from the folder of unused code and are registered
 * all the same.
 */
#include "progression/daily/DailyComponents.h"

#include "core/FactoryObject.h"
#include "engine/data/Catalogue.h"
#include "progression/daily/GachaChildSpine.h"
#include "progression/daily/GiftVideoReward.h"
#include "progression/daily/PopupAddSpin.h"
#include "progression/daily/PopupDailyGift.h"
#include "progression/daily/PopupGacha.h"
#include "progression/daily/PopupGift.h"
#include "progression/daily/PopupLuckySpin.h"
#include "progression/daily/TimePlay.h"
#include "progression/daily/TodayGift.h"
#include "progression/unused/CheckPlayTimeForSpin.h"
#include "progression/unused/FreeSpin.h"
#include "progression/unused/PopupGiftCode.h"

namespace game {

void AddDailyComponents() {
  // A new component of this group goes into this list, with its header included above.
  Catalogue::Add<CheckPlayTimeForSpin, FreeSpin, GachaChildSpine, GiftVideoReward, PopupAddSpin,
                 PopupDailyGift, PopupGacha, PopupGift, PopupGiftCode, PopupLuckySpin, TimePlay,
                 TodayGift>();
}

}  // namespace game
