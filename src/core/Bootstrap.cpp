/*
 * Brings up the save and then the services that work on it. LoadSave has to come first, since
 * StartServices uses the profiles and the manager object made there. TrustDeviceClock also needs
 * both of these. CatchUp runs all three in that order when a scene finds them not yet done.
 */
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

// The program cannot go on without any of these steps.
void OrAbort(void (*step)()) {
  try {
    step();
  } catch (const std::exception& failure) {
    World::Current().Abort(failure.what());
    // Thrown on after the abort, so that the caller does not continue with a half-finished step.
    throw;
  }
}

template <class T>
void MakeOnce(std::string_view path) {
  // The template is created only if no instance exists yet; a null result counts as damage and
  // throws.
  if (!T::Instance() && !CreateFromTemplate(path))
    throw std::runtime_error(Text("templates/", path, ".json is damaged"));
}

void OpenSave() {
  PopupManager::Instance();  // made now, with what else stays through all scenes
  MakeOnce<PlayfabManager>("Server");
  MakeOnce<AudioClick>("UI/Clicks");
  ProfileManager::init(CipherSettings::Read(*World::Current().services.content));
  UltimatePersianRTL::Install();
  DataLoader::LoadData();
  // Set after ProfileManager::init, because it writes into the user profile.
  ProfileManager::userProfile->coinEarned = [](int gold) {
    AchievementManager::MissionEarnCoin(gold, ToastAchievement);
  };
}

void OpenServices() {
  RemoteConfigFirebase::Instance()->OnInit();
  DailyQuestManager::Instance().GetData();
  SaleManager::Instance().OnInit();
  ProfileManager::inAppProfile->vipProfile.GetVipLevel();
  ProfileManager::InitSetting();
  ProfileManager::spinProfile->SetFree(true);
}

}  // namespace

void Bootstrap::LoadSave() { OrAbort(OpenSave); }
void Bootstrap::StartServices() { OrAbort(OpenServices); }

void Bootstrap::TrustDeviceClock() {
  // The flag is raised and its old value tested in one step, so the day is checked here at most
  // once, and not at all if the time was ready before.
  if (std::exchange(PlayfabManager::Instance()->isTimeReady, true)) return;
  ProfileManager::dailyGiftProfile->CheckDay(LocalNow());
}

void Bootstrap::CatchUp() {
  // If either of the two is absent, the whole sequence is run.
  if (ProfileManager::settingProfile && PlayfabManager::Instance()) return;
  LoadSave();
  StartServices();
  TrustDeviceClock();
}

}  // namespace game
