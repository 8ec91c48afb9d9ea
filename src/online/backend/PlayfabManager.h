#pragma once

#include <array>
#include <boost/describe.hpp>
#include <functional>
#include <memory>
#include <string>

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

class LeaderboardRank;

// The game's server: its time and its two leaderboards. Nothing logs in there yet; what does must
// call `OnLoginSuccess`.
class PlayfabManager : public Component, public InScene<PlayfabManager> {
 public:
  // What a player's row tells of him.
  enum class EKey { Power, Vip, Character, Weapon1, Weapon2, WorldMap, LevelRank, Rank };
  static constexpr std::array ListKey{"Power",   "Vip",      "Character", "Weapon1",
                                      "Weapon2", "WorldMap", "LevelRank", "Rank"};
  enum TypeLeaderBoard { RANK, PVP };
  static constexpr int MAX_RESULT = 100;  // rows

  bool isLoggedIn = false;
  // The day was checked, by the server's time or, when that does not come, by the device's.
  bool isTimeReady = false;
  std::function<void()> callbackCustomSuccess;  // after each login

  LeaderboardRank& GetLeaderBoard(bool isPvp);  // once the saved game and the tables are read

  void LoginToPlayfab(std::function<void()> callback) {
    callbackCustomSuccess = std::move(callback);
  }
  void OnLoginSuccess(const std::string& playerId);
  void OnLoginError(const std::string& /*error*/) {}
  Routine WaitForPlayFabLogin();
  void GetTimeOnServer();
  void OnStop() { StopRoutines(); }

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(PlayfabManager, (), (), (), ())

 private:
  Routine GetProfileUser();

  std::array<std::shared_ptr<LeaderboardRank>, 2> leaderBoard;
};

}  // namespace game
