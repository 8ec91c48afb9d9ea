/*
 * Carries messages to a room server over ENet. The game sends and polls from its own thread, while
 * a keeper thread services the line whenever the game has not polled for a while, so that the
 * server is still answered during long loading. Both threads go through `Listen`, which turns
 * ENet's events into `news_`, and `mutex_` guards the state that they share. For an empty address
 * a server program is started on this machine before the line is opened.
 */
#include "platform/rooms/NetworkLink.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <condition_variable>
#include <deque>
#include <filesystem>
#include <mutex>
#include <stdexcept>
#include <thread>
#include <utility>

#include "platform/rooms/Enet.h"
#include "platform/rooms/RoomServer.h"

namespace platform {
namespace {

constexpr size_t kLongestMessage = 512 * 1024;  // bytes
constexpr double kLongSilence = 2;    // s: a line that ends after it was not closed, but lost
constexpr double kFarewell = 3;       // s in which a closed line still delivers what it was given
constexpr double kLongestFrame = 30;  // s for which the line outlasts a game that is busy loading
constexpr std::chrono::milliseconds kKeeperPeriod{100};

class NetworkLink : public Link {
 public:
  // Connecting is only begun here; `Listen` reports `Opened` once the server has answered. The
  // keeper starts last because it uses the host and the peer at once.
  explicit NetworkLink(std::string_view address) {
    const ENetAddress where = enet::Resolve(address);
    peer_ = enet_host_connect(host_.get(), &where, enet::kChannels, 0);
    if (!peer_) throw std::runtime_error("no line can be opened");
    enet::WatchForSilence(*peer_);
    keeper_ = std::jthread([this](std::stop_token stop) { Keep(stop); });
  }

  ~NetworkLink() override {
    // Assigning an empty thread asks the keeper to stop and joins it, so from here on nobody else
    // touches the host and no lock is needed.
    keeper_ = {};
    if (!peer_) return;
    // The later form of disconnecting first delivers what is still queued, such as a last `Leave`.
    // That takes time, so the host moves to a detached thread and the caller does not wait.
    enet_peer_disconnect_later(peer_, 0);
    enet_host_flush(host_.get());
    std::thread(SayFarewell, std::move(host_)).detach();
  }

  double Now() const override { return enet::Now(); }

  void Send(std::span<const std::uint8_t> bytes, bool isReliable) override {
    const std::lock_guard lock(mutex_);
    if (peer_) enet::Send(*peer_, bytes, isReliable);
  }

  void Flush() override {
    const std::lock_guard lock(mutex_);
    enet_host_flush(host_.get());
  }

  std::optional<News> Poll() override {
    const std::lock_guard lock(mutex_);
    // Each poll renews the time for which the keeper may stand in.
    keptUntil_ = Now() + kLongestFrame;
    wasPolled_ = true;
    // What the keeper has gathered is handed out first, which keeps the messages in order.
    if (news_.empty()) Listen();
    if (news_.empty()) return std::nullopt;
    News news = std::move(news_.front());
    news_.pop_front();
    return news;
  }

  // Sets the deadline anew, even to an earlier one than the last `Poll` left.
  void KeepAlive(float seconds) override {
    const std::lock_guard lock(mutex_);
    enet_host_flush(host_.get());
    keptUntil_ = Now() + seconds;
  }

 private:
  static void SayFarewell(enet::Host host) {
    constexpr int kPatience = 50;  // ms
    const double until = enet::Now() + kFarewell;
    while (host->peers[0].state != ENET_PEER_STATE_DISCONNECTED && enet::Now() < until) {
      ENetEvent event;
      // A packet that arrives now is of no use, but it belongs to the receiver and would leak.
      if (enet_host_service(host.get(), &event, kPatience) > 0 && event.packet)
        enet_packet_destroy(event.packet);
    }
  }

  // Answers the server in the game's place while that does not poll.
  void Keep(std::stop_token stop) {
    std::condition_variable_any alarm;
    std::unique_lock lock(mutex_);
    // The wait releases the mutex, so the game gets through between rounds, and a stop request
    // ends it at once.
    while (!alarm.wait_for(lock, stop, kKeeperPeriod, [&] { return stop.stop_requested(); })) {
      // The game polled within the last period and needs no help.
      if (std::exchange(wasPolled_, false)) continue;
      while (Now() < keptUntil_ && Listen()) continue;
    }
  }

  // Whether there was news.
  bool Listen() {
    ENetEvent event;
    if (peer_) enet::HastenResends(*peer_);
    // The timeout of 0 keeps this from blocking while the mutex is held.
    if (!peer_ || enet_host_service(host_.get(), &event, 0) <= 0) return false;
    if (event.type == ENET_EVENT_TYPE_DISCONNECT) {
      // ENet has reset the peer by now. The null pointer turns later sends into nothing and lets
      // the destructor skip the farewell.
      peer_ = nullptr;
      // If the last message came 5 s ago this is `TimedOut`, if 0.3 s ago `Closed`.
      news_.push_back({Now() - heard_ > kLongSilence ? News::TimedOut : News::Closed});
      return true;
    }
    heard_ = Now();
    if (event.type == ENET_EVENT_TYPE_CONNECT) {
      news_.push_back({News::Opened});
      return true;
    }
    const ENetPacket& packet = *event.packet;
    // The bytes are copied because the packet is destroyed right after.
    news_.push_back({News::Message, Bytes(packet.data, packet.data + packet.dataLength)});
    enet_packet_destroy(event.packet);
    return true;
  }

  enet::Host host_ = enet::Open(nullptr, 1, kLongestMessage);
  ENetPeer* peer_ = nullptr;
  double heard_ = enet::Now();
  std::deque<News> news_;
  double keptUntil_ = 0;
  bool wasPolled_ = false;  // since the keeper last looked
  std::mutex mutex_;        // over all of the above
  std::jthread keeper_;
};

// The server leaves this program once it listens, or ends at once because there is one already.
void ServeThisMachine() {
  // The server program is looked for beside this one, whatever the working directory is.
  const std::string path =
      std::filesystem::read_symlink("/proc/self/exe").replace_filename("room-server");
  const char* const arguments[] = {path.c_str(), "--while-needed", nullptr};
  posix_spawn_file_actions_t actions;
  posix_spawn_file_actions_init(&actions);
  // Closes descriptors from 3 up in the child, as a server that outlives this program would
  // otherwise hold its files and sockets open.
  posix_spawn_file_actions_addclosefrom_np(&actions, STDERR_FILENO + 1);
  pid_t server = 0;
  // The error is the return value; `errno` is not set.
  const int failure =
      posix_spawn(&server, path.c_str(), &actions, nullptr, const_cast<char**>(arguments), environ);
  posix_spawn_file_actions_destroy(&actions);
  if (failure != 0) throw std::runtime_error("the program " + path + " cannot be started");
  // Waits for the started process to end, so that the line is not opened before there is a server
  // to answer.
  waitpid(server, nullptr, 0);
}

}  // namespace

std::unique_ptr<Link> OpenNetworkLink(std::string_view address) {
  if (address.empty()) ServeThisMachine();
  return std::make_unique<NetworkLink>(address.empty() ? RoomServer::kThisMachine : address);
}

}  // namespace platform
