#pragma once

#include "platform/backend/MemoryBackend.h"

namespace game {

// Plugs a server in memory into the running game, with so many others on the leaderboard of the
// campaign: "p0" is the best. The player is logged in there and with the social network.
platform::MemoryBackend& LogInToMemoryServer(int others = 0);

}  // namespace game
