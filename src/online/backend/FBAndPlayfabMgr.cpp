/*
 * Sends the player's name, avatar and scores to the backend, reads leaderboards from it and turns
 * pictures from the web into sprites. Requests to the backend first pass `MayAsk`; if the player
 * is not logged on, they are dropped with a log line and the caller's callback does not run. A
 * reply without a value goes to `PlayFabErrorCallback` instead of the caller. Two routines wait,
 * frame by frame, for the player's picture and name to appear in the shared instance.
 */
#include "online/backend/FBAndPlayfabMgr.h"

#include <algorithm>

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/draw/Texture.h"
#include "level/boss_mode/BossModeProfile.h"
#include "online/OnlineServices.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "platform/rooms/NamedServer.h"
#include "platform/web/WebRequest.h"
#include "progression/quests/AchievementManager.h"
#include "progression/rewards/RankManager.h"

namespace game::QOX {
namespace {

constexpr float kPixelsPerUnit = 100;
// 64 pixels at 100 to the unit, which is 0.64 units.
constexpr float kFlagSide = 64 / kPixelsPerUnit;

// By difficulty: what a win and a loss weigh.
constexpr struct {
  float win;
  int loss;
} kBossWeights[] = {{100, 5}, {300, 10}, {900, 15}};

int BossModeScore() {
  float score = 0;
  for (int mode = 0; mode < std::ssize(kBossWeights); ++mode) {
    const float wins = static_cast<float>(ProfileManager::bossModeProfile->GetWinCount(mode));
    const float plays = static_cast<float>(ProfileManager::bossModeProfile->GetPlayCount(mode));
    const auto [win, loss] = kBossWeights[mode];
    // Equals wins * (win * wins + loss * losses) / plays, so a better win rate lifts the score. At
    // the first difficulty, 6 wins in 10 plays give 6 * (600 + 20) / 10 = 372. A difficulty not
    // yet played is left out, which also avoids dividing by zero.
    if (plays > 0) score += (win * wins * wins - loss * wins * wins + loss * wins * plays) / plays;
  }
  return static_cast<int>(score);
}

platform::Answer<platform::Done> WhenDone(std::function<void()> done = {}) {
  return OnlineServices::Expect<platform::Done>([done](const auto& reply) {
    if (!reply.value) return FBAndPlayfabMgr::PlayFabErrorCallback(reply.error);
    if (done) done();
  });
}

}  // namespace

void FBAndPlayfabMgr::SetLoggedInfo() {
  IsLoggedOnFacebook = true;
  FirebaseDatabaseManager::Instance().isLoginFB = true;
}

bool FBAndPlayfabMgr::MayAsk() const {
  if (!IsLoggedOnPlayFab) Log::Info("The player is not logged on");
  return IsLoggedOnPlayFab;
}

void FBAndPlayfabMgr::UpdatePlayFabData() {
  if (!MayAsk()) return;
  // Name and avatar are separate requests, so an error with one does not hold back the other.
  Server().SetDisplayName(FacebookUserName, WhenDone());
  Log::Info(currentAvatarUrl);
  Server().SetAvatarUrl(currentAvatarUrl, WhenDone());
}

Routine FBAndPlayfabMgr::GetProfilePic(std::string url, Pictured callback) {
  // The address and callback are taken by value, because the routine outlives the call that starts
  // it. With an empty address it ends without calling back, as it does after a failed download.
  if (url.empty()) co_return;
  const std::string server = platform::NamedServer();
  // The server's name is passed without its port: "host:80" becomes "host", and a name without a
  // colon stays whole.
  const platform::WebRequest request(
      platform::WebRequest::Strangers{url, server.substr(0, server.rfind(':'))});
  co_await request.Wait();
  platform::WebAnswer& answer = request.answer();
  if (!answer.IsOk()) co_return Log::Info(answer.error);
  // Measured before the picture is moved into the texture below. A picture of 200 by 100 pixels
  // becomes a sprite of 2 by 1 units.
  const Vec2 pixels{static_cast<float>(answer.picture.width),
                    static_cast<float>(answer.picture.height)};
  callback(std::make_shared<const Sprite>(
      Sprite{.texture = std::make_shared<const Texture>(std::move(answer.picture)),
             .uv = {{0, 0}, {1, 1}},
             .size = pixels / kPixelsPerUnit,
             .pivot = {0, 0}}));
}

Asset<Sprite> FBAndPlayfabMgr::FlagIn(const Sprite& picture) {
  Sprite flag = picture;
  // Crops rather than scales. From 128 by 96 pixels (1.28 by 0.96 units) it keeps 0.64 by 0.64,
  // with u from 0 to 0.5 and v from a third to 1. A side of 64 pixels or fewer is kept whole.
  flag.size = {std::min(picture.size.x, kFlagSide), std::min(picture.size.y, kFlagSide)};
  flag.uv = {{0, 1 - flag.size.y / picture.size.y}, {flag.size.x / picture.size.x, 1}};
  return std::make_shared<const Sprite>(flag);
}

// Has no time limit: without a picture it goes on waiting until the routine is stopped.
// `WaitForName` does the same while the name is empty.
Routine FBAndPlayfabMgr::WaitForPicture(Pictured callback) {
  while (!Instance().FacebookUserPictureSprite) co_await NextFrame();
  callback(Instance().FacebookUserPictureSprite);
}

Routine FBAndPlayfabMgr::WaitForName(std::function<void(const std::string&)> callback) {
  while (Instance().FacebookUserName.empty()) co_await NextFrame();
  callback(Instance().FacebookUserName);
}

void FBAndPlayfabMgr::UpdatePlayerLeaderboard(const std::string& statisticName, int value,
                                              Posted successCallback) {
  if (!MayAsk()) return;
  // The name is captured by value, since the reply may come after the caller's string is gone.
  Server().SetStatistic(statisticName, value, WhenDone([successCallback, statisticName] {
                          if (successCallback) successCallback();
                          Log::Info(statisticName, " is posted");
                        }));
}

void FBAndPlayfabMgr::UpdatePlayerLeaderboard(LeaderboardType type, int value,
                                              Posted successCallback) {
  // The names must stand in the order of `LeaderboardType`; a type past their end makes `at`
  // throw.
  UpdatePlayerLeaderboard(PlayFabStatConstants::leaderboardNames.at(static_cast<size_t>(type)),
                          value, std::move(successCallback));
}

void FBAndPlayfabMgr::List(const platform::LeaderboardQuery& query, Listed listed) const {
  if (!MayAsk()) return;
  const auto answered = [listed](const auto& reply) {
    if (!reply.value) return PlayFabErrorCallback(reply.error);
    if (listed) listed(*reply.value);
  };
  Server().GetLeaderboard(query, OnlineServices::Expect<platform::Backend::Entries>(answered));
}

void FBAndPlayfabMgr::GetLeaderboardPlayFab(const std::string& statisticName, bool friendsOnly,
                                            int maxResultsCount, Listed successCallback,
                                            int startPosition) {
  List({.statistic = statisticName,
        .isFriendsOnly = friendsOnly,
        .start = startPosition,
        .count = maxResultsCount},
       std::move(successCallback));
}

void FBAndPlayfabMgr::GetPlayerRankPlayFab(const std::string& statisticName, bool friendsOnly,
                                           Listed successCallback, Listed successCallbackFriend) {
  // `friendsOnly` picks both the list to ask for and the callback that hears of it. The other
  // callback is dropped.
  List({.statistic = statisticName, .isFriendsOnly = friendsOnly, .isAroundPlayer = true},
       std::move(friendsOnly ? successCallbackFriend : successCallback));
}

void FBAndPlayfabMgr::PostScoreProfiler(const Posted&) {
  const int exp = RankManager::GetTotalExp();
  Log::Info("post-rank", exp);
  UpdatePlayerLeaderboard(LeaderboardType::Profile, exp);
}

void FBAndPlayfabMgr::PostScoreBossMode(const Posted&) {
  const int score = BossModeScore();
  Log::Info(score, "----------------------bosss mode score");
  UpdatePlayerLeaderboard(LeaderboardType::Bossmode, score);
}

void FBAndPlayfabMgr::PostScoreEchievement(const Posted& successCallback) {
  // Of the three posts here, this one hands its callback on, to run once the server has accepted
  // the score.
  UpdatePlayerLeaderboard(LeaderboardType::Achievement,
                          AchievementManager::GetAchivementCompleted(), successCallback);
}

}  // namespace game::QOX
