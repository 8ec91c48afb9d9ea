#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/Clock.h"
#include "platform/backend/Reply.h"

namespace platform {

struct LeaderboardEntry {
  int position = -1;  // from 0; -1: not placed
  int statValue = 0;
  std::string playerId, displayName, avatarUrl;
  std::string country;  // two capitals, of his first location; may be empty
};

struct LeaderboardQuery {
  std::string statistic;
  bool isFriendsOnly = false;
  bool isAroundPlayer = false;  // else from `start`
  int start = 0;
  int count = 1;  // at most
};

// A game's hosted server, for the player who is logged in there. This one reaches none, and says
// so at once.
class Backend {
 public:
  using Entries = std::vector<LeaderboardEntry>;
  using PlayerData = std::map<std::string, std::string>;

  virtual ~Backend() = default;

  std::string titleId;

  virtual void GetTime(Answer<engine::UtcTime> answer) { Fail(answer); }
  virtual void GetCountry(Answer<std::string> answer) { Fail(answer); }
  virtual void GetLeaderboard(const LeaderboardQuery&, Answer<Entries> answer) { Fail(answer); }
  virtual void SetStatistic(const std::string& /*name*/, int /*value*/, Answer<Done> answer) {
    Fail(answer);
  }
  virtual void GetPlayerData(const std::string& /*playerId*/, Answer<PlayerData> answer) {
    Fail(answer);
  }
  virtual void PublishPlayerData(const PlayerData&, Answer<Done> answer) { Fail(answer); }
  virtual void SetDisplayName(const std::string&, Answer<Done> answer) { Fail(answer); }
  virtual void SetAvatarUrl(const std::string&, Answer<Done> answer) { Fail(answer); }

  // Its database holds JSON texts, by table and id.
  virtual void OpenDatabase(const std::string& /*address*/) {}
  virtual void Write(const std::string& /*table*/, const std::string& /*id*/,
                     const std::string& /*json*/, Answer<Done> answer) {
    Fail(answer);
  }
  virtual void Read(const std::string& /*table*/, const std::string& /*id*/,
                    Answer<std::string> answer) {
    Fail(answer);
  }

 private:
  template <class T>
  static void Fail(const Answer<T>& answer) {
    answer({.error = "no server is connected"});
  }
};

}  // namespace platform
