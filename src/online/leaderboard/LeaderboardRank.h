#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "online/leaderboard/UserLB.h"

namespace game {

// One leaderboard of the server: the best players, the best friends, and the player's own row.
// Without a login the lists are not asked for, and all else reports a failure at once.
class LeaderboardRank : public Referable {
 public:
  using Completed = std::function<void(bool)>;
  using Rows = std::vector<std::shared_ptr<UserLB>>;

  explicit LeaderboardRank(Component& runner, std::string statisticName = "LeaderboardStar");

  const std::string StatisticName;
  Rows ListTopPlayer, ListTopFriends;
  const std::shared_ptr<UserLB> MyProfile = std::make_shared<UserLB>();
  std::function<void()> OnGlobalEnded;  // after each load of the best players

  void GetTopPlayer(Completed onGlobalCompleted = {});
  void GetTopFriends();
  void GetMyProfile(Completed onCompleted = {});
  void PostMyScore(int score, Completed onCompleted = {});
  void PostMyData(Completed onCompleted = {});
  void GetUserProfile(const std::shared_ptr<UserLB>& user, Completed onCompleted);

 private:
  using Entries = platform::Backend::Entries;

  void TakeTopPlayers(const Entries& entries);
  void Fill(Rows& rows, const Entries& entries, const std::function<void()>& whenReady);
  void TakeMyEntry(const platform::LeaderboardEntry& entry, Completed onCompleted);

  Component& runner_;  // of the downloads
  Completed OnGlobalCompleted;
  int globalLoads_ = 0;  // only the last one completes
};

}  // namespace game
