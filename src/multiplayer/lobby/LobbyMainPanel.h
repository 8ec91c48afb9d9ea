#pragma once

#include <boost/describe/class.hpp>

#include "multiplayer/Room.h"
#include "multiplayer/lobby/PvP_RoomProperty.h"

namespace game {

class FormPVP;

// Finds or opens a room for the match that the player wants, lets bots in when nobody comes, and
// starts the match once the room is full.
class LobbyMainPanel : public Component {
 public:
  bool EnableCreateFakePlayer = false;
  int playerTimeToLive = 12'000;  // ms for which a race waits for one who dropped out
  int emptyRoomTimeToLive = 0;    // ms
  int joinRoomTryTime = 4;        // ever wider searches, before the score is ignored
  Ref<FormPVP> formPvP;

  Event<> OnConnectedToMasterCallBack;
  Event<> OnCreateOrJoinRandomFailedCallBack;
  Event<> OnJoinedRoomCallBack;
  Event<> OnPlayerEnteredRoomCallBack;
  Event<> OnPlayerLeftdRoomCallBack;
  Event<> OnDisconnectedCallBack;

  void LoginAndConnect();
  void SetRoomProperty(PvP_RoomProperty::RoomOnlineMode OnlineMode, std::uint8_t maxPlayer,
                       int bettingAmount, PvP_RoomProperty::RoomBettingType bettingType,
                       int pvpScore, int deltaScore, std::string lobbyName, std::string roomName);
  void JoinRandomRoomWithProperty(bool ignorePvpScore, int increaseRange, std::string lobbyName);
  void CreatRoomWithProperty(std::string lobbyName, std::string roomName);
  void OnLeaveGameButtonClicked();
  void OnTimerEnd();

  void AtStart() override;
  void ApplicationPaused(bool paused) override;
  void WhenDestroyed() override;

  BOOST_DESCRIBE_CLASS(LobbyMainPanel, (),
                       (playerTimeToLive, emptyRoomTimeToLive, joinRoomTryTime, formPvP,
                        OnLeaveGameButtonClicked),
                       (), ())

 private:
  void OnConnectedToMaster();
  void OnJoinRandomFailed(const std::string& reason);
  void OnJoinedRoom();
  void OnPlayerEnteredRoom(const RoomPlayer& player);
  void OnPlayerLeftRoom(const RoomPlayer& player);
  void OnLeftRoom();
  void OnDisconnected(platform::DisconnectCause cause);
  void OnEvent(const platform::message::Event& event);

  void CheckStart();
  Routine StartSequence();
  void StartTimer();
  void CancelTimer();
  void StopWaiting();

  int currentJoinRoomTryTime = 0;
  bool isStartButtonClicked = false;  // the play scene is loading
  RoutineHandle timer_;               // until bots take over
  RoutineHandle filling_;             // with bots
  RoutineHandle starting_;
};

}  // namespace game
