// A thousand rooms of two on one server, against a server that only passes bytes on.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <functional>
#include <thread>

#include "FrameTimes.h"
#include "platform/rooms/Enet.h"
#include "platform/rooms/Messages.h"
#include "platform/rooms/RoomServer.h"
#include "platform/rooms/Wire.h"

namespace platform {
namespace {

// Compares the processor time that RoomServer and a plain ENet echo server need for the same
// traffic. A Crowd holds all players on a single ENet host: its constructor connects them, and
// seats them in pairs if the server knows rooms. Play then sends updates at a fixed rate and
// measures how long they take to come back to this host. Each server runs on its own thread, whose
// CPU clock gives the load.
constexpr size_t kPlayers = 2000;
constexpr double kUpdates = 15;  // a second, by each
constexpr double kSeconds = 4;
constexpr double kMostTimesBare = 2;
constexpr double kLongestBurst = 0.02;  // s
constexpr int kSocketBuffer = 4 << 20;  // bytes

struct Figures {
  double medianDelay = 0;  // s from one player to the other
  double share = 0;        // of what was sent that arrived
  double load = 0;         // of the server's core
};

// Reads the clock of another thread, which must not have been joined yet. The :: is needed because
// this overload hides the global one.
double TimeOf(std::jthread& thread) {
  clockid_t clock{};
  pthread_getcpuclockid(thread.native_handle(), &clock);
  return ::TimeOf(clock);
}

class Crowd {
 public:
  Crowd(std::uint16_t port, bool speaksOfRooms) {
    ENetAddress address = enet::Resolve(RoomServer::kThisMachine);
    address.port = port;
    enet_socket_set_option(host_->socket, ENET_SOCKOPT_RCVBUF, kSocketBuffer);
    // One player at a time: ENet gives each connection the first free peer, so peer i is player i,
    // as Say expects. It also lets an odd player look for a room only after the even one before
    // him has joined his.
    for (size_t i = 0; i < kPlayers; ++i) {
      enet_host_connect(host_.get(), &address, enet::kChannels, 0);
      Await([](const ENetEvent& event) { return event.type == ENET_EVENT_TYPE_CONNECT; });
      if (speaksOfRooms) Seat(i);
    }
  }

  Figures Play(std::jthread& server) {
    const double start = enet::Now();
    const double busy = TimeOf(server);
    size_t sent = 0;
    for (double due = start, now = start; now < start + kSeconds; now = enet::Now()) {
      // Two thousand machines are never late all at once, as this one can be.
      due = std::max(due, now - kLongestBurst);
      // 2000 players with 15 updates each make 30,000 a second, so 1 ms calls for about 30. After
      // a pause of 50 ms only the last 20 ms are made up for, about 600; the rest is never sent
      // and does not lower the share.
      for (; due < now; due += 1 / (kUpdates * kPlayers)) Update(sent++ % kPlayers);
      Listen([](const ENetEvent&) { return false; });
    }
    std::ranges::sort(delays_);
    // at() throws if nothing arrived at all. Updates still on their way when time runs out count
    // as lost. For the load, 2000 ms of work in 4 s make 0.5.
    return {delays_.at(delays_.size() / 2),
            static_cast<double>(delays_.size()) / static_cast<double>(sent),
            (TimeOf(server) - busy) / 1000 / kSeconds};
  }

 private:
  using Wanted = std::function<bool(const ENetEvent&)>;

  // Even players get one times kViewsPerActor, odd ones two times, so the two in a room never
  // share a view.
  static std::int32_t ViewOf(size_t player) { return (player % 2 + 1) * kViewsPerActor; }

  void Say(size_t player, const message::Any& message) {
    enet::Send(host_->peers[player], message::Encode(message), message::IsReliable(message));
  }

  void Seat(size_t player) {
    Say(player, message::Hello{});
    Say(player, player % 2 == 0 ? message::Any(message::Create{}) : message::JoinRandom{});
    Say(player, message::Spawn{.view = ViewOf(player)});
    Await([](const ENetEvent& event) {
      return event.packet && event.packet->data[0] == message::Any(message::Joined{}).index();
    });
  }

  void Update(size_t player) {
    WireWriter state;
    // Only the first value is read again, by Listen, which takes it for the time of sending; the
    // other two are filling.
    for (int i = 0; i < 3; ++i) state.Real(enet::Now());  // as long as a soldier's
    Say(player, message::Stream{ViewOf(player), state.bytes});
  }

  void Await(const Wanted& isWanted) {
    const double until = enet::Now() + kSeconds;
    while (!Listen(isWanted))
      if (enet::Now() > until) throw std::runtime_error("the server does not answer");
  }

  bool Listen(const Wanted& isWanted) {
    bool hasCome = false;
    ENetEvent event;
    // Waits up to 1 ms for the first event and not at all for those after it, so Play soon gets
    // back to sending.
    for (int count = enet_host_service(host_.get(), &event, 1); count > 0;
         count = enet_host_service(host_.get(), &event, 0)) {  // until the socket is empty
      hasCome |= isWanted(event);
      if (!event.packet) continue;
      const auto message = message::Decode({event.packet->data, event.packet->dataLength});
      if (const auto* stream = std::get_if<message::Stream>(&message.value()))
        delays_.push_back(enet::Now() - WireReader(stream->state).Double());
      // A received packet belongs to the receiver, so it would leak without this.
      enet_packet_destroy(event.packet);
    }
    return hasCome;
  }

  enet::Host host_ = enet::Open(nullptr, kPlayers, 1 << 16);
  std::vector<double> delays_;
};

Figures OfBareServer() {
  ENetAddress address = enet::Resolve(RoomServer::kThisMachine);
  // Port 0 lets the system choose a free one, which is read back from the host below.
  address.port = 0;
  const enet::Host host = enet::Open(&address, ENET_PROTOCOL_MAXIMUM_PEER_ID, 1 << 16);
  enet_socket_set_option(host->socket, ENET_SOCKOPT_RCVBUF, kSocketBuffer);
  std::jthread serving([&](std::stop_token stop) {
    // Sending only queues a packet, so each round ends with a flush. The wait of 20 ms bounds how
    // long a stop request can go unnoticed.
    for (ENetEvent event; !stop.stop_requested(); enet_host_flush(host.get())) {
      for (int count = enet_host_service(host.get(), &event, 20); count > 0;
           count = enet_host_check_events(host.get(), &event)) {
        if (event.type == ENET_EVENT_TYPE_CONNECT) enet::WatchForSilence(*event.peer);
        // The packet goes back to its own sender. If the send succeeds ENet owns the packet; if
        // not, it must be destroyed here.
        if (event.packet && enet_peer_send(event.peer, 1, event.packet) != 0)
          enet_packet_destroy(event.packet);
      }
    }
  });
  // The Crowd is gone at the end of this statement; only then does the jthread's destructor ask
  // the loop to stop and join it, while the host still exists.
  return Crowd(host->address.port, /*speaksOfRooms=*/false).Play(serving);
}

Figures OfRoomServer() {
  RoomServer server(std::string(RoomServer::kThisMachine) + ":0");
  std::jthread serving([&](std::stop_token stop) {
    while (!stop.stop_requested()) server.Step(/*waitMilliseconds=*/20);
  });
  return Crowd(server.port(), /*speaksOfRooms=*/true).Play(serving);
}

void ThousandRooms(benchmark::State& state) {
  for (auto _ : state) {
    const Figures bare = OfBareServer();
    const Figures rooms = OfRoomServer();
    state.counters["delay_ms"] = rooms.medianDelay * 1000;
    state.counters["delivered"] = rooms.share;
    state.counters["core"] = rooms.load;
    Report(state, "times_bare", rooms.load / bare.load, kMostTimesBare);
  }
}
BENCHMARK(ThousandRooms)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
}  // namespace platform
