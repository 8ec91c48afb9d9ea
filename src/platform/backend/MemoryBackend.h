/*
 * Holds the server's state in public members, so that a test can fill it beforehand and look at it
 * afterwards. Changes are made to the player named by `playerId`, and the two switches decide
 * whether requests fail or their answers wait.
 */
#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "platform/backend/Backend.h"

namespace platform {

// A whole server in memory, for tests and pictures.
class MemoryBackend : public Backend {
 public:
  struct Player {
    std::string name, avatarUrl, country;
    // Without an entry here the player is left out of that leaderboard.
    std::map<std::string, int> statistics;
    PlayerData data;
    bool isFriend = false;
    bool isDataLost = false;  // asking for it fails
  };

  // Setting another id makes later requests come from that player.
  std::string playerId = "me";
  std::map<std::string, Player> players;       // by id
  std::map<std::string, std::string> records;  // by "table/id"
  // Stands still until it is set.
  engine::UtcTime time;

  bool fails = false;
  bool isLate = false;  // answers wait for `AnswerWaiting`
  void AnswerWaiting();

  void GetTime(Answer<engine::UtcTime> answer) override;
  void GetCountry(Answer<std::string> answer) override;
  void GetLeaderboard(const LeaderboardQuery& query, Answer<Entries> answer) override;
  void SetStatistic(const std::string& name, int value, Answer<Done> answer) override;
  void GetPlayerData(const std::string& id, Answer<PlayerData> answer) override;
  void PublishPlayerData(const PlayerData& data, Answer<Done> answer) override;
  void SetDisplayName(const std::string& name, Answer<Done> answer) override;
  void SetAvatarUrl(const std::string& address, Answer<Done> answer) override;
  void Write(const std::string& table, const std::string& id, const std::string& json,
             Answer<Done> answer) override;
  void Read(const std::string& table, const std::string& id, Answer<std::string> answer) override;

 private:
  // Defined in the .cpp file, so it can be used only there.
  template <class T>
  void Send(Answer<T> answer, Reply<T> reply);
  // Runs `change` before it returns, so the callers' lambdas may capture their parameters by
  // reference.
  void Change(const std::function<void()>& change, Answer<Done> answer);

  std::vector<std::function<void()>> waiting_;
};

}  // namespace platform
