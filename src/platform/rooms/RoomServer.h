#pragma once

#include <cstdint>
#include <memory>
#include <string_view>

namespace platform {

// The room service on a UDP port.
class RoomServer {
 public:
  static constexpr std::uint16_t kPort = 27460;
  static constexpr std::string_view kThisMachine = "127.0.0.1";

  // "ADDRESS:PORT"; port 0 is any free one. Throws if it cannot listen there.
  explicit RoomServer(std::string_view address);
  ~RoomServer();

  std::uint16_t port() const;
  bool HasClients() const;
  void Step(int waitMilliseconds);  // takes what has come, and answers

 private:
  struct Parts;
  std::unique_ptr<Parts> parts_;
};

}  // namespace platform
