#pragma once

#include <span>

#include "platform/rooms/Properties.h"

namespace platform {

// A client's line to the room service. It opens when it is made and closes when it is destroyed.
class Link {
 public:
  struct News {
    enum Kind { Opened, Message, Closed, TimedOut };
    Kind kind = Message;
    Bytes bytes;
  };

  virtual ~Link() = default;
  virtual double Now() const = 0;  // s
  // Reliable messages arrive in their order; others may be lost, but never come late.
  virtual void Send(std::span<const std::uint8_t> bytes, bool isReliable) = 0;
  virtual void Flush() {}
  virtual std::optional<News> Poll() = 0;
  // Keeps the line up for some seconds in which nobody polls it.
  virtual void KeepAlive(float /*seconds*/) {}
};

}  // namespace platform
