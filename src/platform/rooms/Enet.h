#pragma once

#include <enet/enet.h>

#include <memory>
#include <span>
#include <string>
#include <string_view>

// What both ends of a line have in common. Only .cpp files include it.
namespace platform::enet {

constexpr size_t kChannels = 2;  // the reliable one, and the other

struct HostCloser {
  void operator()(ENetHost* host) const { enet_host_destroy(host); }
};
using Host = std::unique_ptr<ENetHost, HostCloser>;

// "HOST:PORT" or "HOST". Throws if there is no such host or port.
ENetAddress Resolve(std::string_view address);
// Without an address it takes no calls. Throws if the address is taken.
Host Open(const ENetAddress* address, size_t peers, size_t longestMessage);
void WatchForSilence(ENetPeer& peer);
// ENet waits twice as long after each loss of a message, and all later ones wait with it. On a line
// that loses one in ten, that stops a fight for seconds, and leaves so few tries that the line is
// soon taken for dead. Called often, this keeps every wait to little more than the way there and
// back.
void HastenResends(ENetPeer& peer);
void Send(ENetPeer& peer, std::span<const std::uint8_t> bytes, bool isReliable);
double Now();  // s

}  // namespace platform::enet
