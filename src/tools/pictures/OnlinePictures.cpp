#include "engine/draw/Painter.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "gameplay/GameStateManager.h"
#include "online/backup/DialogWarningOldData.h"
#include "online/promotion/CrossAdsItem.h"
#include "online/promotion/CrossAdsManager.h"
#include "online/promotion/FloatAdManager.h"
#include "tools/OnlineStage.h"
#include "tools/pictures/FormPictures.h"

namespace game {
namespace {

constexpr const char* kIcons[] = {"Portraits/Ultron", "Portraits/T_REX", "Portraits/U_F_O",
                                  "Portraits/Tenguka"};

// Games that do not exist, with pictures of ours.
CrossAdsManager& Promote() {
  CrossAdsConfig config{.changeAdsDuration = 10, .adsList = std::vector<AdsItem>()};
  for (const char* name : {"Steel Giants", "شکار دایناسور", "Saucer Raid", "Mask of the Mountain"})
    config.adsList->push_back({1, name, "Forty levels, twelve bosses and one button."});
  CrossAdsManager& promotion = CrossAdsManager::Instance();
  promotion.Config = std::make_shared<const CrossAdsConfig>(config);
  promotion.PreloadConfigAndTexture("", {});
  return promotion;
}

void Paint(RawImage& image, const char* art) {
  const Asset<Sprite> sprite = image.world().resources.Load<Sprite>(art);
  image.texture = sprite->texture;
  image.uv = sprite->uv;
}

void WinWithFloatingAdvert(Session& session) {
  session.Start("Level 0");
  session.WaitUntil(IsGameRunning);
  CrossAdsManager& promotion = Promote();
  RawImage& icon = *promotion.FindOrLoadFloatAd().adsIcon;
  Paint(icon, kIcons[0]);
  promotion.CachedTexture[0] = std::exchange(icon.texture, nullptr);
  GameManager::Instance()->StateManager->SetGameWin();
  if (!session.WaitUntil([&] { return icon.isActive(); }))
    throw std::runtime_error("no advert floats over the result");
  session.Wait(2);
}

void OpenLeaderboard(Session& session) { session.Click("Left/Leaderboard"); }

void OpenFullLeaderboard(Session& session) {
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
     [](Session& session) {
       Promote().ShowAdList();
       int row = 0;
       for (const Ref<CrossAdsItem>& item : session.world().FindAll<CrossAdsItem>())
         Paint(*item->icon, kIcons[row++]);
     }},
};

}  // namespace

void OnlinePictures(const std::filesystem::path& folder, std::string_view only) {
  for (const auto& screen : kScreens) {
    ShootForm(folder, only, Text("Online", screen.name), [&](Session& session) {
      session.Start("Menu");
      session.Wait(0.5f);
      screen.open(session);
    });
  }
  ShootForm(folder, only, "OnlineFloatingAdvert", WinWithFloatingAdvert);
}

}  // namespace game
