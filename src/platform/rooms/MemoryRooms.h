#pragma once

#include <deque>
#include <memory>

#include "platform/rooms/Link.h"
#include "platform/rooms/RoomService.h"

namespace platform {

// The room service and lines to it, all in memory and on a clock that moves when it is told to.
// It must outlive its lines.
class MemoryRooms : private RoomService::Network {
 public:
  // Lines belong to users, told apart by any number.
  std::unique_ptr<Link> OpenLink(int user);
  void Step(double seconds);
  // While he is cut off nothing passes, and both ends notice after some seconds.
  void CutOff(int user, bool isCutOff);
  void Close();  // all lines, as a server does that is shut down

  double delay = 0;  // s, each way
  RoomService service{*this};

 private:
  class End;
  struct OnTheWay {
    double arrives = 0;  // s
    Link::News news;
  };
  struct Line {
    int user = 0;
    double silence = 0;  // s
    bool isDead = false;
    std::deque<OnTheWay> up;
    std::deque<OnTheWay> down;
  };

  void Send(RoomService::PeerId peer, std::span<const std::uint8_t> bytes, bool) override;
  void Drop(RoomService::PeerId peer) override;
  void Deliver(RoomService::PeerId peer);
  bool IsCutOff(const Line& line) const;

  std::deque<Line> lines_;
  std::vector<int> cutOff_;
  double now_ = 0;
};

}  // namespace platform
