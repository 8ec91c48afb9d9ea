/*
 * Makes guest names and prepares room players for display, both their names and their order.
 */
#include "multiplayer/lobby/PvP_PlayerProperty.h"

#include <algorithm>

#include "engine/ui/TextLayout.h"
#include "online/leaderboard/UserLB.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

constexpr std::string_view kGuest = "Guest ";

}  // namespace

std::string PvP_PlayerProperty::GuestName() { return Text(kGuest, RandomUpTo(0, 999'999)); }

std::string ShownName(const RoomPlayer& player) {
  std::string name = WithoutMarkup(UserLB::ShortLine(player->nickname));
  // Names travel with the fixed prefix and are translated only here, so each reader sees their own
  // language; the number stays.
  if (name.starts_with(kGuest)) name.replace(0, kGuest.size(), GetText(Localization0::Guest) + ' ');
  return name;
}

std::vector<RoomPlayer> LocalPlayerFirst(std::vector<RoomPlayer> players) {
  // A swap, not a shift: A, B, local becomes local, B, A. Without the local player the order is
  // kept.
  const auto local = std::find(players.begin(), players.end(), Room().localPlayer());
  if (local != players.end()) std::iter_swap(players.begin(), local);
  return players;
}

}  // namespace game
