#pragma once

#include <cstdint>
#include <deque>
#include <map>
#include <thread>
#include <vector>

#include "engine/Random.h"

namespace game {

// A bad line on this machine: passes datagrams to a port and back, late, and loses some of them.
class Relay {
 public:
  struct Line {
    int lossPercent = 0;  // each way
    int delay = 0;        // ms there and back
  };

  Relay(std::uint16_t serverPort, Line line, std::uint64_t seed);
  ~Relay();

  std::uint16_t port() const { return port_; }
  void Stop() { thread_ = {}; }
  // Once it is stopped: bytes a second in the busiest ten, with the headers of IP and UDP.
  double PeakToServer() const;

 private:
  struct Datagram {
    double due = 0;  // s
    int socket = 0;
    std::uint16_t to = 0;
    std::vector<char> bytes;
  };

  void Step();
  void Receive(int socket);

  const std::uint16_t serverPort_;
  const Line line_;
  engine::Random random_;
  const int front_;
  const std::uint16_t port_;
  std::map<std::uint16_t, int> backs_;  // a socket toward the server for each port of a client
  std::deque<Datagram> onTheWay_;
  std::map<long, size_t> bytesToServer_;  // by the second
  std::jthread thread_;
};

}  // namespace game
