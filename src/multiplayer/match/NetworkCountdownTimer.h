#pragma once

#include "multiplayer/Room.h"
#include "multiplayer/match/CountdownTimer.h"

namespace game {

// Counts on every machine of the room together. Each calls back only what it was given itself, and
// who has started it waits no longer than that, whatever others make of it.
class NetworkCountdownTimer : public CountdownBase, public InScene<NetworkCountdownTimer> {
 public:
  void StartNetworkTimer(float countdown, std::function<void()> timeoutFunc, bool onlyMaster);
  void CancelNetworkTimer();

  void AtCreation() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(NetworkCountdownTimer, (CountdownBase), (), (), ())

 private:
  void OnRoomPropertiesUpdate(const Properties& changes);

  float startTime = 0;  // s of the room
  RoutineHandle ownEnd_;
};

}  // namespace game
