/*
 * Runs a RoomService on an ENet host. Step waits for traffic, sets the service's clock, hands over
 * the queued events and flushes the answers, which come back through Parts as the service's
 * Network. A PeerId is the peer's index in host->peers, so both directions translate by plain
 * arithmetic.
 */
#include "platform/rooms/RoomServer.h"

#include "platform/rooms/Enet.h"
#include "platform/rooms/RoomService.h"

namespace platform {
namespace {

constexpr size_t kLongestAnswer = 512 * 1024;   // bytes
constexpr size_t kMostWaiting = 256 * 1024;     // bytes from one client
constexpr int kSocketBuffer = 4 * 1024 * 1024;  // bytes
constexpr double kHastePeriod = 0.05;           // s
constexpr size_t kMostLinesOfOneAddress = 64;   // but as many as there are from this machine

bool IsThisMachine(const ENetAddress& address) {
  return (ENET_NET_TO_HOST_32(address.host) >> 24) == 127;
}

}  // namespace

struct RoomServer::Parts : RoomService::Network {
  void Send(RoomService::PeerId peer, std::span<const std::uint8_t> bytes,
            bool isReliable) override {
    enet::Send(host->peers[peer], bytes, isReliable);
  }
  void Drop(RoomService::PeerId peer) override { enet_peer_disconnect_now(&host->peers[peer], 0); }

  void Take(const ENetEvent& event) {
    const auto peer = static_cast<RoomService::PeerId>(event.peer - host->peers);
    if (event.type == ENET_EVENT_TYPE_CONNECT) {
      enet::WatchForSilence(*event.peer);
      service.Connected(peer);
    } else if (event.type == ENET_EVENT_TYPE_RECEIVE) {
      service.Received(peer, {event.packet->data, event.packet->dataLength});
      // A received packet belongs to the receiver. It goes only after the service is done with the
      // bytes, which are a view into it.
      enet_packet_destroy(event.packet);
    } else {
      service.Disconnected(peer);
    }
  }

  void HastenResends() {
    if (enet::Now() < hastened + kHastePeriod) return;
    hastened = enet::Now();
    for (ENetPeer& peer : std::span(host->peers, host->peerCount))
      if (peer.state == ENET_PEER_STATE_CONNECTED) enet::HastenResends(peer);
  }

  enet::Host host;
  RoomService service{*this};
  double start = enet::Now();
  double hastened = 0;  // s
};

RoomServer::RoomServer(std::string_view address) : parts_(std::make_unique<Parts>()) {
  const ENetAddress where = enet::Resolve(address);
  parts_->host = enet::Open(&where, ENET_PROTOCOL_MAXIMUM_PEER_ID, kLongestAnswer);
  parts_->host->maximumWaitingData = kMostWaiting;
  if (!IsThisMachine(where)) parts_->host->duplicatePeers = kMostLinesOfOneAddress;
  enet_socket_set_option(parts_->host->socket, ENET_SOCKOPT_RCVBUF, kSocketBuffer);
}

// enet_peer_disconnect_now raises no event here, so the service hears nothing of this. Slots
// without a connection are ignored by ENet.
RoomServer::~RoomServer() {
  for (size_t peer = 0; peer < parts_->host->peerCount; ++peer)
    parts_->Drop(static_cast<RoomService::PeerId>(peer));
}

std::uint16_t RoomServer::port() const { return parts_->host->address.port; }

bool RoomServer::HasClients() const { return parts_->host->connectedPeers > 0; }

void RoomServer::Step(int waitMilliseconds) {
  ENetHost* const host = parts_->host.get();
  ENetEvent event;
  int count = enet_host_service(host, &event, waitMilliseconds);
  // The clock is set after the wait and before the events, so that they are not judged by a time
  // from before the wait.
  parts_->service.SetTime(enet::Now() - parts_->start);
  // Only takes what is queued already and reads no socket, so steady traffic cannot keep the loop
  // going. A negative count, an error, skips it.
  for (; count > 0; count = enet_host_check_events(host, &event)) parts_->Take(event);
  enet_host_flush(host);
  parts_->HastenResends();
}

}  // namespace platform
