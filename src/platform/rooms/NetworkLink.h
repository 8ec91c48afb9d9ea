#pragma once

#include <memory>
#include <string_view>

#include "platform/rooms/Link.h"

namespace platform {

// A line to the room server at "HOST:PORT". Without an address it is the one of this machine; if
// there is none, this program runs one until it ends. Throws if there is no such host.
std::unique_ptr<Link> OpenNetworkLink(std::string_view address);

}  // namespace platform
