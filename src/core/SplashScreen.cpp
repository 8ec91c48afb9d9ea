/*
 * Starts the game behind the title. AtStart publishes this scene's settings, loads the save and
 * starts LoadData2, which brings up the services and loads the menu in the background without
 * letting it appear. Two routines then race: one waits for the server's time, the other for a time
 * limit, and the first to get through stops its rival. The winner shows the progress bar, which
 * EachFrame keeps up to date, and finally releases the menu.
 */
#include "core/SplashScreen.h"

#include "core/Bootstrap.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "online/backend/PlayfabManager.h"

namespace game {
namespace {

constexpr float kLongestStart = 30;  // s: several times what it takes

// One from each page of art that the menu shows and nothing has brought before.
constexpr std::string_view kMenuArt[] = {"Achievements/Gold",
                                         "Campaign/boss",
                                         "Campaign/waves",
                                         "Cards/frame",
                                         "Controls/fire",
                                         "Hangar/gate",
                                         "Hangar/side",
                                         "Lobby/Help",
                                         "Menu/boss",
                                         "Online/Cup",
                                         "Popups/Fortune",
                                         "Popups/Gift",
                                         "Popups/Wheel",
                                         "Portraits/Girl",
                                         "Result/rays",
                                         "Result/won",
                                         "SoldierLarge/boot",
                                         "SoldierLarge/ice_block",
                                         "SoldierLarge/parachute"};
constexpr float kBetweenPages = 0.2f;  // s

}  // namespace

void SplashScreen::AtStart() {
  // Set before all other steps, so that a start that gets stuck in one of them still ends with a
  // message.
  After(kLongestStart,
        [this] { world().Abort("the game cannot start: the splash screen is damaged"); });
  isCheckFirstOpen = true;
  world().services.device->KeepAwake(true);
  // Has to precede LoadSave, which would otherwise find the old preferences.
  if (ClearData) world().preferences.DeleteAll();
  txtVersion->text = isTesting ? "TEST" : version;

  // The static copies are set before LoadSave and LoadData2, so that code called from there
  // already sees this scene's values.
  ThisVersion = version;
  _CheatCoin = CheatCoin;
  _isBuildMarketing = isBuildMarketing;
  _isTesting = isTesting;
  _isLoadResourceDecrypt = isLoadResourceDecrypt;
  ProfileManager::unlockAll = unlockAll;

  Bootstrap::LoadSave();
  StartRoutine(LoadData2());
}

void SplashScreen::EachFrame() {
  // sync_ is empty until LoadData2 has waited its two seconds.
  if (!sync_ || !objLoading->isActive()) return;
  txtLoading->text = Text(static_cast<int>(sync_->progress() * 100), "%");
  barLoading->value = sync_->progress();
}

Routine SplashScreen::LoadData2() {
  co_await Seconds(2);
  Bootstrap::StartServices();

  sync_ = world().LoadSceneInBackground(SceneString::MENU);
  sync_->mayActivate = false;
  waiting_ = StartRoutine(WaitingForNextScene());
  waiting2_ = StartRoutine(WaitingForNextScene2());
  StartRoutine(LoadMenuPages());
}

// They go to the screen one by one, while the title is shown and nothing else happens.
Routine SplashScreen::LoadMenuPages() {
  // Nineteen pages at 0.2 s take about 3.8 s plus the loading itself, while both waiting routines
  // last at least 4 s.
  for (const std::string_view art : kMenuArt) {
    menuArt_.push_back(world().resources.Load<Sprite>(art));
    co_await Seconds(kBetweenPages);
  }
}

Routine SplashScreen::WaitingForNextScene() {
  co_await Until([] { return PlayfabManager::Instance()->isTimeReady; });
  waiting2_.Stop();
  // If the time is ready after 1 s, the menu is released at 5 s. Without it, the other routine
  // releases it at 4 + 3 = 7 s.
  co_await Seconds(4);
  objLoading->Switch(true);
  isDone = true;
  sync_->mayActivate = true;
}

Routine SplashScreen::WaitingForNextScene2() {
  co_await Seconds(4);
  waiting_.Stop();
  objLoading->Switch(true);
  co_await Seconds(3);
  // Comes before the release, so that the menu does not open without a clock to go by.
  Bootstrap::TrustDeviceClock();
  isDone = true;
  sync_->mayActivate = true;
}

}  // namespace game
