/*
 * Forwards UDP datagrams between clients and a server on the loopback address, through a queue
 * that holds them back. One thread waits for input, receives, and sends what is due. Clients write
 * to the front socket; each client port gets a back socket of its own, on which the server's
 * answers return. Queue, sockets and byte counts have no lock, so the counts may be read only
 * after Stop.
 */
#include "tools/match/Relay.h"

#include <netinet/in.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <stdexcept>

namespace game {
namespace {

constexpr size_t kLongestDatagram = 2048;
constexpr size_t kHeaders = 28;  // bytes of IP and UDP

double Now() {
  using namespace std::chrono;
  return duration<double>(steady_clock::now().time_since_epoch()).count();
}

sockaddr_in Loopback(std::uint16_t port) {
  return {.sin_family = AF_INET, .sin_port = htons(port), .sin_addr = {htonl(INADDR_LOOPBACK)}};
}

sockaddr* AsAddress(sockaddr_in& address) { return reinterpret_cast<sockaddr*>(&address); }

// Port 0 lets the system pick a free one, which PortOf then reads back.
int OpenSocket() {
  const int opened = socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC, 0);
  sockaddr_in any = Loopback(0);
  if (opened < 0 || bind(opened, AsAddress(any), sizeof any) != 0)
    throw std::runtime_error("the relay gets no port");
  return opened;
}

std::uint16_t PortOf(int socket) {
  sockaddr_in address{};
  socklen_t size = sizeof address;
  getsockname(socket, AsAddress(address), &size);
  return ntohs(address.sin_port);
}

}  // namespace

// The thread is the last member, so it starts when all that Step uses is built.
Relay::Relay(std::uint16_t serverPort, Line line, std::uint64_t seed)
    : serverPort_(serverPort),
      line_(line),
      random_(seed),
      front_(OpenSocket()),
      port_(PortOf(front_)),
      thread_([this](std::stop_token stop) {
        while (!stop.stop_requested()) Step();
      }) {}

Relay::~Relay() {
  // Replacing the thread asks it to stop and joins it, so no socket is closed while Step still
  // uses it.
  Stop();
  close(front_);
  for (const auto& [client, back] : backs_) close(back);
}

double Relay::PeakToServer() const {
  constexpr long kSpan = 10;  // s
  size_t most = 0;
  // A window opens at each second that had traffic. With 1000 bytes at second 5 and 2000 at 14,
  // the window from 5 up to 15 holds both: 300 a second.
  for (auto first = bytesToServer_.begin(); first != bytesToServer_.end(); ++first) {
    size_t bytes = 0;
    for (auto next = first; next != bytesToServer_.lower_bound(first->first + kSpan); ++next)
      bytes += next->second;
    most = std::max(most, bytes);
  }
  return static_cast<double>(most) / kSpan;
}

void Relay::Step() {
  std::vector<pollfd> sockets{{front_, POLLIN}};
  for (const auto& [client, back] : backs_) sockets.push_back({back, POLLIN});
  // The short timeout lets due datagrams leave, and a stop be noticed, when nothing comes in.
  poll(sockets.data(), sockets.size(), /*ms=*/2);
  for (const pollfd& socket : sockets)
    if (socket.revents & POLLIN) Receive(socket.fd);

  // All wait equally long, so the queue is in order of due time and its front is enough to check.
  for (; !onTheWay_.empty() && onTheWay_.front().due <= Now(); onTheWay_.pop_front()) {
    const Datagram& datagram = onTheWay_.front();
    sockaddr_in to = Loopback(datagram.to);
    sendto(datagram.socket, datagram.bytes.data(), datagram.bytes.size(), 0, AsAddress(to),
           sizeof to);
  }
}

void Relay::Receive(int socket) {
  // Half of the round trip, in seconds: a delay of 100 ms gives 0.05.
  Datagram datagram{.due = Now() + line_.delay / 2000.0,
                    .bytes = std::vector<char>(kLongestDatagram)};
  sockaddr_in from{};
  socklen_t size = sizeof from;
  const ssize_t length =
      recvfrom(socket, datagram.bytes.data(), datagram.bytes.size(), 0, AsAddress(from), &size);
  if (length < 0) return;
  datagram.bytes.resize(length);
  if (socket == front_) {
    // Counted before the loss is drawn, so the server's figure includes datagrams that never reach
    // it.
    bytesToServer_[std::lround(Now())] += kHeaders + length;
    const auto [back, isNew] = backs_.try_emplace(ntohs(from.sin_port));
    if (isNew) back->second = OpenSocket();
    datagram.socket = back->second;
    datagram.to = serverPort_;
  } else {
    datagram.socket = front_;
    datagram.to = std::ranges::find_if(backs_, [&](const auto& back) {
                    return back.second == socket;
                  })->first;
  }
  if (random_.Below(0, 100) >= line_.lossPercent) onTheWay_.push_back(std::move(datagram));
}

}  // namespace game
