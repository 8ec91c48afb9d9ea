#include "multiplayer/lobby/PvP_PlayerProperty.h"

#include <algorithm>

namespace game {

std::string PvP_PlayerProperty::GuestName() { return Text("Guest ", RandomUpTo(0, 999'999)); }

std::vector<RoomPlayer> LocalPlayerFirst(std::vector<RoomPlayer> players) {
  const auto local = std::find(players.begin(), players.end(), Room().localPlayer());
  if (local != players.end()) std::iter_swap(players.begin(), local);
  return players;
}

}  // namespace game
