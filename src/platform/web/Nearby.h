#pragma once

#include <sys/socket.h>

#include <string>

namespace platform {

// Whether an address leads to this machine or into a private network, where a stranger who names it
// could reach what answers to the player alone.
bool IsNearby(const sockaddr& address);
bool IsAddressOf(const std::string& host, const sockaddr& address);

}  // namespace platform
