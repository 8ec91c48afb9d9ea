/*
 * Shortens the names of the platform's room types and gives access to the one shared room client.
 */
#pragma once

#include "core/Game.h"
#include "platform/rooms/Rooms.h"

namespace game {

using platform::Properties;
using platform::Rooms;
using platform::ValueOf;
using RoomPlayer = platform::RoomClient::Player;

inline platform::RoomClient& Room() { return Rooms::Client(); }

}  // namespace game
