// Three clients, two of them in a room, who say anything to the room service.
#include <cstdlib>

#include "Script.h"
#include "platform/rooms/RoomService.h"

using namespace platform;

namespace {

// Greets three peers, lets the first create a room and the second ask for any, then turns the
// input into greetings, disconnections, passing time and raw messages. Whatever the service sends
// in answer must decode again, or the run aborts.
struct Wires : RoomService::Network {
  void Send(RoomService::PeerId, std::span<const std::uint8_t> bytes, bool) override {
    if (!message::Decode(bytes)) std::abort();
  }
  void Drop(RoomService::PeerId) override {}
};

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, size_t size) {
  Wires wires;
  RoomService service(wires);
  const auto greet = [&](RoomService::PeerId peer) {
    service.Connected(peer);
    service.Received(peer, message::Encode(message::Hello{}));
  };
  for (RoomService::PeerId peer : {0, 1, 2}) greet(peer);
  service.Received(0, message::Encode(message::Create{{.name = "a", .playerTimeToLive = 2000}}));
  service.Received(1, message::Encode(message::JoinRandom{}));

  double now = 0;
  ForEachStep({data, size}, [&](std::uint8_t what, std::span<const std::uint8_t> bytes) {
    // Peer 3 was not greeted above, so the service also hears from a stranger. For example, 11 is
    // peer 3 with action 2, which moves the time on by 10.
    const RoomService::PeerId peer = what % 4;
    switch (what / 4 % 8) {
      case 0:
        return greet(peer);
      case 1:
        return service.Disconnected(peer);
      case 2:
        return service.SetTime(now += 1 + peer * 3);
      default:
        return service.Received(peer, bytes);
    }
  });
  return 0;
}
