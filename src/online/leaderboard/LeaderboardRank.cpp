/*
 * Asks the server for the rankings of one statistic and turns the entries into rows that load
 * their own details. A load of the best players goes from GetTopPlayer through TakeTopPlayers to
 * Fill, and only when the rows have answered does it report and go on to the friends. The player's
 * own row goes another way: a posted score is followed by his data, while GetMyProfile picks his
 * entry out of a reply. Downloads run on the component given at construction, which is held by
 * reference and so must outlive the board.
 */
#include "online/leaderboard/LeaderboardRank.h"

#include <algorithm>
#include <utility>

#include "core/persistence/ProfileManager.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "online/OnlineServices.h"
#include "online/backend/Countries.h"
#include "online/backend/FirebaseDatabaseManager.h"

namespace game {
namespace {

bool IsLoggedIn() { return PlayfabManager::Instance()->isLoggedIn; }
bool HasBothLogins() { return IsLoggedIn() && FirebaseDatabaseManager::Instance().isLoginFB; }

void Report(const LeaderboardRank::Completed& onCompleted, bool isSuccess) {
  if (onCompleted) onCompleted(isSuccess);
}

}  // namespace

LeaderboardRank::LeaderboardRank(Component& runner, std::string statisticName)
    : StatisticName(std::move(statisticName)), runner_(runner) {
  MyProfile->isPlayer = true;
  MyProfile->CoppyDataProfile();
}

void LeaderboardRank::GetTopPlayer(Completed onGlobalCompleted) {
  // Stored before the login is checked; a second call replaces a callback that is still waiting.
  OnGlobalCompleted = std::move(onGlobalCompleted);
  if (!IsLoggedIn()) return;
  const auto answered = [self = Ref(*this)](const auto& reply) {
    if (reply.value) {
      self->TakeTopPlayers(*reply.value);
    } else {
      Log::Info(reply.error);
    }
  };
  Server().GetLeaderboard({.statistic = StatisticName, .count = PlayfabManager::MAX_RESULT},
                          OnlineServices::Expect<Entries>(answered));
}

void LeaderboardRank::TakeTopPlayers(const Entries& entries) {
  // Each reply takes the next number before its rows load. If reply 2 arrives while the rows of
  // reply 1 are still loading, globalLoads_ is 2, so the end of load 1 finds 1 != 2 and tells
  // nobody.
  Fill(ListTopPlayer, entries, [self = Ref(*this), load = ++globalLoads_] {
    if (load != self->globalLoads_) return;
    // The member is emptied before the call, so the callback runs once and may itself start
    // GetTopPlayer with a new callback that is not wiped out.
    Report(std::exchange(self->OnGlobalCompleted, nullptr), true);
    if (self->OnGlobalEnded) self->OnGlobalEnded();
    self->GetTopFriends();
  });
}

void LeaderboardRank::GetTopFriends() {
  if (!IsLoggedIn()) return;
  const auto answered = [self = Ref(*this)](const auto& reply) {
    if (reply.value) self->Fill(self->ListTopFriends, *reply.value, [] {});
  };
  Server().GetLeaderboard(
      {.statistic = StatisticName, .isFriendsOnly = true, .count = PlayfabManager::MAX_RESULT},
      OnlineServices::Expect<Entries>(answered));
}

void LeaderboardRank::Fill(Rows& rows, const Entries& entries,
                           const std::function<void()>& whenReady) {
  rows.resize(std::min<size_t>(entries.size(), PlayfabManager::MAX_RESULT));
  for (size_t i = 0; i < rows.size(); ++i) {
    rows[i] = std::make_shared<UserLB>();
    rows[i]->entry = entries[i];
  }
  // With no rows nothing would count down to zero, so the end is told here.
  if (rows.empty()) return whenReady();
  // The rows' callbacks share this counter: with three rows it goes 3, 2, 1, 0, and the row that
  // answers last, whichever it is, calls whenReady.
  const auto missing = std::make_shared<size_t>(rows.size());
  // A copy: whoever is told may ask for the list again.
  for (const std::shared_ptr<UserLB>& row : Rows(rows)) {
    row->UpdateData(runner_, [missing, whenReady] {
      if (--*missing == 0) whenReady();
    });
  }
}

void LeaderboardRank::GetMyProfile(Completed onCompleted) {
  if (!HasBothLogins()) return Report(onCompleted, false);
  const auto answered = [self = Ref(*this), onCompleted](const auto& reply) {
    // The reply may hold his neighbours in the ranking too, so his entry is found by its id. A
    // failed reply counts as an empty list and ends, like a list without him, in the report of
    // failure.
    for (const platform::LeaderboardEntry& entry : reply.value.value_or(Entries{}))
      if (entry.playerId == FirebaseDatabaseManager::Instance().IDPlayFab)
        return self->TakeMyEntry(entry, onCompleted);
    Report(onCompleted, false);
  };
  Server().GetLeaderboard({.statistic = StatisticName, .isAroundPlayer = true},
                          OnlineServices::Expect<Entries>(answered));
}

void LeaderboardRank::TakeMyEntry(const platform::LeaderboardEntry& entry, Completed onCompleted) {
  ProfileManager::pvpProfile->SetCountryCode(CountryNumber(entry.country));
  ProfileManager::pvpProfile->AvatarUrl.setValue(entry.avatarUrl);
  // The entry goes in before UpdateData, which asks the server by the id in it.
  MyProfile->entry = entry;
  MyProfile->UpdateData(runner_, [onCompleted] { Report(onCompleted, true); });
}

void LeaderboardRank::PostMyScore(int score, Completed onCompleted) {
  if (!HasBothLogins()) return Report(onCompleted, false);
  const auto answered = [self = Ref(*this), onCompleted](const auto& reply) {
    if (reply.value) {
      self->PostMyData(onCompleted);
    } else {
      Report(onCompleted, false);
    }
  };
  Server().SetStatistic(StatisticName, score, OnlineServices::Expect<platform::Done>(answered));
}

void LeaderboardRank::PostMyData(Completed onCompleted) {
  MyProfile->CoppyDataProfile();
  const auto answered = [onCompleted](const auto& reply) {
    Report(onCompleted, reply.value.has_value());
  };
  Server().PublishPlayerData(MyProfile->Data, OnlineServices::Expect<platform::Done>(answered));
}

void LeaderboardRank::GetUserProfile(const std::shared_ptr<UserLB>& user, Completed onCompleted) {
  if (!IsLoggedIn()) return;
  const auto answered = [self = Ref(*this), user, onCompleted](const auto& reply) {
    if (!reply.value) return Report(onCompleted, false);
    user->CoppyDataPlayFab(*reply.value);
    user->LoadSprite(self->runner_, [onCompleted] { Report(onCompleted, true); });
  };
  Server().GetPlayerData(user->ID(),
                         OnlineServices::Expect<platform::Backend::PlayerData>(answered));
}

}  // namespace game
