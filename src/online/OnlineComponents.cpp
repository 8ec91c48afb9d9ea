/*
 * Enters the component classes of the online features into the Catalogue, all in one call. The
 * classes are passed as template arguments, so the list is fixed when the program is built and
 * every header they come from has to be included above.
 */
#include "online/OnlineComponents.h"

#include "core/Game.h"
#include "engine/data/Catalogue.h"
#include "online/OnlineServices.h"
#include "online/adverts/AdmobManager.h"
#include "online/analytics/FireBaseManager.h"
#include "online/analytics/FirebaseNotificationController.h"
#include "online/backend/FBAndPlayfabMgr.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "online/backend/NoAccounts.h"
#include "online/backend/PlayfabManager.h"
#include "online/backend/RemoteConfigFirebase.h"
#include "online/backup/DialogWarningOldData.h"
#include "online/device/NotificationManager.h"
#include "online/device/Share.h"
#include "online/leaderboard/CellViewLeaderboard.h"
#include "online/leaderboard/PopupLeaderboard.h"
#include "online/promotion/AdListManager.h"
#include "online/promotion/CrossAdsItem.h"
#include "online/promotion/CrossAdsManager.h"
#include "online/promotion/FitBesideFloatAd.h"
#include "online/promotion/FloatAdManager.h"
#include "online/promotion/WyDebug.h"
#include "online/unused/AdmobMediationController.h"
#include "online/unused/LevelCompleteAdIntegration.h"

namespace game {

// The list is kept in alphabetical order, which makes a missing or doubled entry easy to spot.
// FBAndPlayfabMgr is sorted under Q, since it lives in the namespace QOX and needs that prefix
// here. A new online component needs both its include and its name in this list.
void AddOnlineComponents() {
  Catalogue::Add<AdListManager, AdmobManager, AdmobMediationController, AdsMediationController,
                 CellViewLeaderboard, CrossAdsItem, CrossAdsManager, DialogWarningOldData,
                 FireBaseManager, FirebaseDatabaseManager, FirebaseNotificationController,
                 FitBesideFloatAd, FloatAdManager, LevelCompleteAdIntegration, NoAccounts,
                 NotificationManager, OnlineServices, PlayfabManager, PopupLeaderboard,
                 QOX::FBAndPlayfabMgr, RemoteConfigFirebase, Share, WyDebug>();
}

}  // namespace game
