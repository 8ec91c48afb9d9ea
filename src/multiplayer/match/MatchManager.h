#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "engine/ui/Label.h"
#include "multiplayer/Room.h"

namespace game {

class PvP_LocalPlayer;
class PvpPlayerStatusCard;
enum class EndMission : int;
enum class Localization0 : std::int32_t;

// What races and co-operative fights do alike: the start for all together, the one end, and the
// way back into a room whose line was lost.
class MatchManager : public Component {
 public:
  static constexpr int kOrder = -1;  // it knows the room before the level is built
  enum PvP_Event : std::uint8_t { START_BUTTON_CLICKED, END_GAME };

  static constexpr float waitTimeStartGame = 3;                   // s
  static constexpr float waitTimeAfterDisconnect = 12;            // s
  static constexpr float poolingCheckInternetConnectionTime = 1;  // s

  Ref<Label> status;
  std::vector<Ref<PvpPlayerStatusCard>> playerCards;
  Ref<SceneObject> developerButtons;

  bool isInit = false;            // the match runs here
  float totalPlayTime = 0;        // s
  std::vector<int> actorNumbers;  // the local player's first

  static void RaiseEvent(PvP_Event eventCode, platform::Value content, platform::Receivers group);
  static bool CheckAllPlayerLoadedLevel();
  static int GetPlayingPlayerCount();
  static RoomPlayer GetPlayerByActorNumber(int actorNumber);
  static void SetPlayerIsEndGame(const RoomPlayer& player, bool isWinner);
  static void ChangeMasterClientifAvailble();

  void EndOfGame(bool isWinner);  // only the first call counts
  void QuitRoom(bool isWinner);   // likewise

  // For developers
  void XinThua();  // gives up
  void BatTu();    // cannot be hurt, or can again

  void AtStart() override;
  void EachFrame() override;
  void ApplicationPaused(bool paused) override { HandlePauseForOnlineMode(paused); }
  void WhenDestroyed() override { Rooms::HangUp(); }

  BOOST_DESCRIBE_CLASS(MatchManager, (), (status, playerCards, developerButtons, XinThua, BatTu),
                       (), ())

 protected:
  static PvP_LocalPlayer& Local();
  virtual Routine StartUp() = 0;  // ends with `ReportLoaded`
  virtual void StartMatch() = 0;
  virtual void Step(float /*deltaTime*/) {}
  virtual void OnPlayerPropertiesUpdate(const RoomPlayer& player, const Properties& changes) = 0;
  virtual void OnPlayerLeftRoom(const RoomPlayer& player) = 0;
  virtual bool MayEndMatch(int /*actorNumber*/) const { return true; }  // for all
  virtual void OnEndGameEvent(int sender) = 0;
  virtual void OnLineLost() {}  // for good
  virtual void HandlePauseForOnlineMode(bool paused);
  // The match is over here: writes the flags, and quits or has all quit.
  virtual void Finish(bool isWinner) = 0;
  virtual void ShowResult(bool isWinner) = 0;
  virtual std::string RefundLabel() const = 0;

  void ReportLoaded();
  bool CheckStartGame();
  bool CheckLeftRoomBeforeLoadedScene(bool isWinner);
  void ShowStatus(std::string text);  // for a moment
  void KeepStatus(Localization0 name);
  static void OpenResult(EndMission outcome);
  static void ShowArena(float viewSize);
  static void FitCameraToScreen();

 private:
  void GetAllActorNumberAtStartGame();
  void OnStartGameCountdownTimerIsExpired();
  Routine PoolingCheckStartGame(int count);
  void QuitIfEnded();
  void ShowNotStartGame();

  void OnDisconnected(platform::DisconnectCause cause);
  Routine PoolingReconnectAndRejoin(int count);
  void ReconnectAndRejoin();
  void StopTryToRejoin();
  void OnRejoined();
  void OnTimeoutDisconnect();
  void GiveUp(Localization0 why);

  bool isLeftRoomBeforeLoadScene = false;  // it ended before it began
  bool isEndGame = false;                  // the room was quit
  float timeEnded_ = 0;                    // s since the player's flag says so
  RoutineHandle rejoining_;
  RoutineHandle clearingStatus_;
};

}  // namespace game
