#pragma once

#include <vector>

#include "multiplayer/Room.h"
#include "multiplayer/RoomSingleton.h"

namespace game {

class PvP_FakePlayer;

// Lets bots into a room that nobody else came to, and out again.
class PvP_FakePlayerManager : public Component, public RoomSingleton<PvP_FakePlayerManager> {
 public:
  std::vector<Ref<PvP_FakePlayer>> fakePlayerList;

  static Properties Newcomer();  // what is known of a bot as he enters

  void Init() { fakePlayerList.clear(); }
  Routine StartCreateFakePlayer(int playerCnt);
  void CreateFakePlayer();
  void AddFakePlayer(PvP_FakePlayer& bot);
  void KillFakePlayer(PvP_FakePlayer& bot);
  void RemoveAllFakePlayer();  // their seats go with the room
};

}  // namespace game
