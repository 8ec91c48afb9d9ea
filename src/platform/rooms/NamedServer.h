#pragma once

#include <string>

namespace platform {

// The room server that the player has named, in one way or the other: "HOST:PORT", or nothing.
std::string NamedServer();

}  // namespace platform
