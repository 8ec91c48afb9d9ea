/*
 * Shoots the screens that deal with other players, saved data and adverts. Those in the table open
 * over the menu, which is started for them. The floating advert appears over a level's result, so
 * it has a function of its own that plays its way there.
 */
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "gameplay/GameStateManager.h"
#include "online/backup/DialogWarningOldData.h"
#include "online/promotion/CrossAdsManager.h"
#include "online/promotion/FloatAdManager.h"
#include "tools/OnlineStage.h"
#include "tools/harnesses/SampleGames.h"
#include "tools/pictures/FormPictures.h"

namespace game {
namespace {

// The advert's icon is looked up before the level is won, so that there is something to watch. If
// it does not become active in time, the picture fails instead of showing a result without an
// advert.
void WinWithFloatingAdvert(Session& session) {
  session.Start("Level 0");
  session.WaitUntil(IsGameRunning);
  SampleGames::Promote();
  const RawImage& icon = *CrossAdsManager::Instance().FindOrLoadFloatAd().adsIcon;
  Game().StateManager->SetGameWin();
  if (!session.WaitUntil([&] { return icon.isActive(); }))
    throw std::runtime_error("no advert floats over the result");
  session.Wait(2);
}

void OpenLeaderboard(Session& session) { session.Click("Left/Leaderboard"); }

void OpenFullLeaderboard(Session& session) {
  // Logs in before the click, so that the leaderboard opens with the server's players there to
  // list.
  LogInToMemoryServer(100);
  OpenLeaderboard(session);
}

const struct {
  std::string_view name;
  void (*open)(Session&);
} kScreens[] = {
    {"LeaderboardEmpty", OpenLeaderboard},
    {"LeaderboardFull", OpenFullLeaderboard},
    {"LeaderboardFriends",
     [](Session& session) {
       OpenFullLeaderboard(session);
       // Lets the leaderboard open before something inside it is clicked.
       session.Wait(0.3f);
       session.Click("Top/Friends");
     }},
    {"Restore", [](Session&) { DialogWarningOldData::Open(0); }},
    {"Shared",
     [](Session& session) {
       LogInToMemoryServer(1);
       OpenLeaderboard(session);
       session.Wait(0.3f);
       session.Click("p0/Player");
       session.Click("Window/Share");
     }},
    {"AdvertList",
     [](Session&) {
       // The order matters: the adverts must be there before the list is shown, and the list must
       // be shown before it can be painted.
       SampleGames::Promote();
       CrossAdsManager::Instance().ShowAdList();
       SampleGames::PaintList();
     }},
};

}  // namespace

void OnlinePictures(Album& album) {
  // The row is kept by reference, which is valid because kScreens is a constant of the whole
  // program.
  for (const auto& screen : kScreens) {
    AddForm(album, Text("Online", screen.name), [&screen](Session& session) {
      session.Start("Menu");
      session.Wait(0.5f);
      screen.open(session);
    });
  }
  AddForm(album, "OnlineFloatingAdvert", WinWithFloatingAdvert);
}

}  // namespace game
