#include "core/SplashScreen.h"

#include "core/Calendar.h"
#include "core/data/DataLoader.h"
#include "core/data/SceneString.h"
#include "core/persistence/CipherSettings.h"
#include "core/persistence/ProfileManager.h"
#include "online/backend/PlayfabManager.h"
#include "online/backend/RemoteConfigFirebase.h"
#include "progression/daily/DailyGiftProfile.h"
#include "progression/daily/SpinProfile.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/shop/InAppProfile.h"
#include "progression/shop/SaleManager.h"

namespace game {

void SplashScreen::AtStart() {
  isCheckFirstOpen = true;
  world().services.device->KeepAwake(true);
  if (ClearData) world().preferences.DeleteAll();
  txtVersion->text = isTesting ? "TEST" : version;

  ThisVersion = version;
  _CheatCoin = CheatCoin;
  _isBuildMarketing = isBuildMarketing;
  _isTesting = isTesting;
  _isLoadResourceDecrypt = isLoadResourceDecrypt;
  ProfileManager::unlockAll = unlockAll;

  ProfileManager::init(CipherSettings::Read(*world().services.content));
  DataLoader::LoadData();
  StartRoutine(LoadData2());
}

void SplashScreen::EachFrame() {
  if (!sync_ || !objLoading->isActive()) return;
  txtLoading->text = Text(static_cast<int>(sync_->progress() * 100), "%");
  barLoading->value = sync_->progress();
}

Routine SplashScreen::LoadData2() {
  co_await Seconds(2);
  RemoteConfigFirebase::Instance()->OnInit();
  DailyQuestManager::Instance().GetData();
  SaleManager::Instance().OnInit();
  ProfileManager::inAppProfile->vipProfile.GetVipLevel();
  ProfileManager::InitSetting();

  sync_ = world().LoadSceneInBackground(SceneString::MENU);
  sync_->mayActivate = false;
  waiting_ = StartRoutine(WaitingForNextScene());
  waiting2_ = StartRoutine(WaitingForNextScene2());
  ProfileManager::spinProfile->SetFree(true);
}

Routine SplashScreen::WaitingForNextScene() {
  co_await Until([] { return PlayfabManager::Instance()->isTimeReady; });
  waiting2_.Stop();
  co_await Seconds(4);
  objLoading->Switch(true);
  sync_->mayActivate = true;
}

Routine SplashScreen::WaitingForNextScene2() {
  co_await Seconds(4);
  waiting_.Stop();
  objLoading->Switch(true);
  co_await Seconds(3);
  if (!PlayfabManager::Instance()->isTimeReady) {
    PlayfabManager::Instance()->isTimeReady = true;
    ProfileManager::dailyGiftProfile->CheckDay(LocalNow());
  }
  sync_->mayActivate = true;
}

}  // namespace game
