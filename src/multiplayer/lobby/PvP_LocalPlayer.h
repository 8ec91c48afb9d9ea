#pragma once

#include "multiplayer/RoomSingleton.h"
#include "multiplayer/lobby/PvP_PlayerProperty.h"

namespace game {

// What the others in a match see of this player.
class PvP_LocalPlayer : public PvP_PlayerProperty, public RoomSingleton<PvP_LocalPlayer> {
 public:
  void Init();  // as he comes into a room, from his saved game
};

}  // namespace game
