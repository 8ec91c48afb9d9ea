// A service that says anything to a client in a room, whose game reads what calls and streams hold.
#include <cmath>
#include <cstdlib>

#include "Script.h"
#include "multiplayer/sync/NetworkReader.h"
#include "platform/rooms/RoomClient.h"

using namespace platform;

namespace {

// Plays the service to a room client through a link that is nothing but a queue of news. Valid
// messages first bring the client into a room, so that the input also reaches what happens there.
// After that each step either calls the client or hands it raw bytes, and the calls and streams
// that come out are read until the reader refuses.
struct Wire : Link {
  explicit Wire(std::deque<News>& news) : news(news) {}
  double Now() const override { return 0; }
  void Send(std::span<const std::uint8_t>, bool) override {}
  std::optional<News> Poll() override {
    if (news.empty()) return std::nullopt;
    News first = news.front();
    news.pop_front();
    return first;
  }
  std::deque<News>& news;
};

void ReadAll(game::NetworkReader in) {
  try {
    while (std::isfinite(in.DecompressVector2().x + in.ReadSingle())) {
      in.ReadInt32();
      in.ReadString();
      in.ReadPackedUInt64();
    }
    // Only BadMessage ends the reading well. A sum that is not finite leaves the loop and lands
    // here, as a crash that the fuzzer reports.
    std::abort();
  } catch (const BadMessage&) {
  }
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, size_t size) {
  std::deque<Link::News> news;
  RoomClient client([&] { return std::make_unique<Wire>(news); });
  const engine::Referable game;
  client.callReceived.Add(
      &game, [](const message::Call& call) { ReadAll(game::NetworkReader::Of(call.argument)); });
  client.streamReceived.Add(
      &game, [](const message::Stream& stream) { ReadAll(game::NetworkReader(stream.state)); });
  const auto hear = [&](std::span<const std::uint8_t> bytes) {
    news.push_back({Link::News::Message, Bytes(bytes.begin(), bytes.end())});
    client.Step();
  };
  client.Connect();
  hear(message::Encode(message::Welcome{}));
  client.JoinRandomRoom({});
  hear(message::Encode(message::Joined{.actor = 1, .players = {{.actor = 1}, {.actor = 2}}}));

  ForEachStep({data, size}, [&](std::uint8_t what, std::span<const std::uint8_t> bytes) {
    switch (what % 16) {
      case 0:
        // Queued without a step, so it waits until the client next polls. For example, 32 gives
        // kind 2.
        return news.push_back({Link::News::Kind(what / 16 % 4)});
      case 1:
        return void(client.ReconnectAndRejoin() || client.JoinRandomRoom({}));
      case 2:
        return void(client.LeaveRoom(true));
      case 3:
        return client.SetProperties(client.localPlayer(), {{"a", 1}});
      case 4:
        return client.MarkOffline();
      case 5:
        return client.Inject(RoomClient::kJoinEvent, {});
      default:
        // Ten of the sixteen values come here, so most steps are messages.
        return hear(bytes);
    }
  });
  return 0;
}
