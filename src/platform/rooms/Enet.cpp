#include "platform/rooms/Enet.h"

#include <algorithm>
#include <charconv>
#include <chrono>
#include <stdexcept>

#include "platform/rooms/RoomServer.h"

namespace platform::enet {
namespace {

constexpr enet_uint32 kSilence = 5000;   // ms after which a line counts as dead
constexpr enet_uint32 kAnswerTime = 80;  // ms that the other end may take to acknowledge

}  // namespace

ENetAddress Resolve(std::string_view text) {
  ENetAddress address{.port = RoomServer::kPort};
  const size_t colon = text.rfind(':');
  if (colon != text.npos) {
    const char* const end = text.data() + text.size();
    const auto read = std::from_chars(text.data() + colon + 1, end, address.port);
    if (read.ec != std::errc() || read.ptr != end)
      throw std::runtime_error("there is no port in " + std::string(text));
  }
  const std::string host(text.substr(0, colon));
  if (enet_address_set_host(&address, host.c_str()) != 0)
    throw std::runtime_error("there is no host \"" + host + "\"");
  return address;
}

Host Open(const ENetAddress* address, size_t peers, size_t longestMessage) {
  static const bool isReady = enet_initialize() == 0;
  Host host(isReady ? enet_host_create(address, peers, kChannels, 0, 0) : nullptr);
  if (!host) throw std::runtime_error("the address cannot be used; is it taken?");
  host->maximumPacketSize = longestMessage;
  host->maximumWaitingData = 4 * longestMessage;
  return host;
}

void WatchForSilence(ENetPeer& peer) {
  enet_peer_timeout(&peer, 0, kSilence, kSilence);
  // Left to itself, ENet answers a slow line by dropping ever more of what may be lost. What the
  // server says of this holds for both ends.
  if (peer.state == ENET_PEER_STATE_CONNECTED)
    enet_peer_throttle_configure(&peer, ENET_PEER_PACKET_THROTTLE_INTERVAL, 1, 0);
}

void HastenResends(ENetPeer& peer) {
  const enet_uint32 longest = peer.roundTripTime + kAnswerTime;
  ENetList* const unanswered = &peer.sentReliableCommands;
  for (auto* node = enet_list_begin(unanswered); node != enet_list_end(unanswered);
       node = enet_list_next(node)) {
    enet_uint32& wait = reinterpret_cast<ENetOutgoingCommand*>(node)->roundTripTimeout;
    wait = std::min(wait, longest);
    peer.nextTimeout = peer.host->serviceTime;  // ENet looks at them again
  }
}

void Send(ENetPeer& peer, std::span<const std::uint8_t> bytes, bool isReliable) {
  ENetPacket* packet =
      enet_packet_create(bytes.data(), bytes.size(), isReliable ? ENET_PACKET_FLAG_RELIABLE : 0);
  if (packet && enet_peer_send(&peer, isReliable ? 0 : 1, packet) != 0) enet_packet_destroy(packet);
}

double Now() {
  using namespace std::chrono;
  return duration<double>(steady_clock::now().time_since_epoch()).count();
}

}  // namespace platform::enet
