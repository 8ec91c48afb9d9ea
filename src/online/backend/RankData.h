/*
 * Plain data for the rankings: the kinds of leaderboard, the names of their statistics, and one
 * player's standing in them. The numbers start at 0 and the texts empty.
 */
#pragma once

#include <array>
#include <string>
#include <string_view>

namespace game::QOX {

// The order matches leaderboardNames below, so that Bossmode, the value 2, stands where
// BossModeRank does. A new kind needs its name at the same position there.
enum class LeaderboardType { Profile, Campaign, Bossmode, Endless, Achievement };

struct PlayFabStatConstants {
  static constexpr std::array leaderboardNames{"ProfileRank", "CampaignRank", "BossModeRank",
                                               "EndlessRank", "AchievementRank"};
  static constexpr std::array permissions{"public_profile", "email", "user_friends"};
};

struct ProfileRank {
  int rankValue = 0;
};

struct CampaignRank {
  int starValue = 0;
};

struct BossModeRank {
  int normalValue = 0, hardValue = 0, supperHardValue = 0;
};

struct EndlessRank {
  float Distance = 0, Duration = 0;
};

struct AchievementRank {
  float unlockValue = 0;
};

// Where one player stands on the five statistics.
struct RankData {
  // Who the player is, apart from the scores that follow.
  std::string userID, userName, countryID, urlAvatar;
  int profileRankScore = 0, bossModeRankScore = 0, campaignRankScore = 0;
  int endlessRankScore = 0, achievementRankScore = 0;
  ProfileRank profileRank;
  BossModeRank bossModeRank;
  CampaignRank campaignRank;
  EndlessRank endlessRank;
  AchievementRank achievementRank;
};

}  // namespace game::QOX
