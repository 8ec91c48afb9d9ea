#include "core/Bootstrap.h"

#include "core/Calendar.h"
#include "core/data/DataLoader.h"
#include "core/persistence/CipherSettings.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "engine/data/SceneFiles.h"
#include "fx/AudioClick.h"
#include "online/backend/PlayfabManager.h"
#include "online/backend/RemoteConfigFirebase.h"
#include "progression/daily/DailyGiftProfile.h"
#include "progression/daily/SpinProfile.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/quests/QuestToasts.h"
#include "progression/shop/InAppProfile.h"
#include "progression/shop/SaleManager.h"
#include "rtl_text/UltimatePersianRTL.h"

namespace game {
namespace {

// The program cannot go on without it.
void OpenSave() {
  try {
    ProfileManager::init(CipherSettings::Read(*World::Current().services.content));
  } catch (const std::exception& failure) {
    World::Current().Abort(failure.what());
    throw;
  }
}

}  // namespace

void Bootstrap::LoadSave() {
  if (!PopupManager::Instance()) World::Current().Create("PopupManager").Add<PopupManager>();
  if (!PlayfabManager::Instance()) CreateFromTemplate("Server");
  if (!AudioClick::Instance()) CreateFromTemplate("UI/Clicks");
  OpenSave();
  UltimatePersianRTL::Install();
  DataLoader::LoadData();
  ProfileManager::userProfile->coinEarned = [](int gold) {
    AchievementManager::MissionEarnCoin(gold, ToastAchievement);
  };
}

void Bootstrap::StartServices() {
  RemoteConfigFirebase::Instance()->OnInit();
  DailyQuestManager::Instance().GetData();
  SaleManager::Instance().OnInit();
  ProfileManager::inAppProfile->vipProfile.GetVipLevel();
  ProfileManager::InitSetting();
  ProfileManager::spinProfile->SetFree(true);
}

void Bootstrap::TrustDeviceClock() {
  if (std::exchange(PlayfabManager::Instance()->isTimeReady, true)) return;
  ProfileManager::dailyGiftProfile->CheckDay(LocalNow());
}

void Bootstrap::CatchUp() {
  if (ProfileManager::settingProfile && PlayfabManager::Instance()) return;
  LoadSave();
  StartServices();
  TrustDeviceClock();
}

}  // namespace game
