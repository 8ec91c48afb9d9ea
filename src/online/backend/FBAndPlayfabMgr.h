#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>

#include "core/SceneSingleton.h"
#include "engine/draw/Painter.h"
#include "online/backend/RankData.h"
#include "platform/backend/Backend.h"

namespace game::QOX {

// The player's accounts with the social network and the server, and the pictures of players.
class FBAndPlayfabMgr : public SceneSingleton<FBAndPlayfabMgr> {
 public:
  using Posted = std::function<void()>;
  using Listed = std::function<void(const platform::Backend::Entries&)>;
  using Pictured = std::function<void(Asset<Sprite>)>;

  static constexpr int PictureWidth = 140, PictureHeight = 140;  // pixels
  static constexpr std::string_view getUserPicString = "me?fields=id,name,picture.height(256)";

  bool IsLoggedOnPlayFab = false;
  std::string PlayFabUserId, UserCountryCode;
  Asset<Sprite> UserCountryFlagSprite;
  bool IsLoggedOnFacebook = false;
  std::string FacebookUserId, FacebookUserName, currentAvatarUrl;
  Asset<Sprite> FacebookUserPictureSprite;

  void SetLoggedInfo();
  // There is no social network in this build.
  void LogOutFacebook() {}
  void LogOnPlayFab() {}
  void GetRequiredDataFB() {}
  void PlayFabLoginSuccessCallback(const std::string& /*playerId*/) {}
  void UpdatePlayFabData();
  static void PlayFabErrorCallback(const std::string& error) { Log::Error(error); }

  // For a component of the caller to run. Where no picture comes, nothing is called.
  static Routine GetProfilePic(std::string url, Pictured callback);
  static Asset<Sprite> FlagIn(const Sprite& picture);  // its lower left 64 by 64 pixels
  // For an object to run that shows the account, until it is known.
  static Routine WaitForPicture(Pictured callback);
  static Routine WaitForName(std::function<void(const std::string&)> callback);

  void UpdatePlayerLeaderboard(const std::string& statisticName, int value,
                               Posted successCallback = {});
  void UpdatePlayerLeaderboard(LeaderboardType type, int value, Posted successCallback = {});
  void GetLeaderboardPlayFab(const std::string& statisticName, bool friendsOnly,
                             int maxResultsCount, Listed successCallback, int startPosition = 0);
  void GetPlayerRankPlayFab(const std::string& statisticName, bool friendsOnly,
                            Listed successCallback, Listed successCallbackFriend);

  void PostScoreInfo(const Posted& successCallback) { PostScoreProfiler(successCallback); }
  void PostScoreProfiler(const Posted&);
  void PostScoreCampaign(const Posted&) {}
  void PostScoreEndless(const Posted&) {}
  void PostScoreBossMode(const Posted&);
  void PostScoreEchievement(const Posted& successCallback);

  BOOST_DESCRIBE_CLASS(FBAndPlayfabMgr, (), (), (), ())

 private:
  bool MayAsk() const;
  void List(const platform::LeaderboardQuery& query, Listed listed) const;
};

}  // namespace game::QOX
