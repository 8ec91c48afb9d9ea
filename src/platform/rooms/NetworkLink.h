#pragma once

#include <memory>
#include <string_view>

#include "platform/rooms/Link.h"

namespace platform {

// A line to the room server at "HOST:PORT". Without an address it is the one of this machine, which
// is started if there is none, and outlives this program. Throws if there is no such host.
std::unique_ptr<Link> OpenNetworkLink(std::string_view address);

}  // namespace platform
