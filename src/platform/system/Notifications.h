#pragma once

#include <chrono>
#include <map>
#include <string>

#include "engine/Math.h"

namespace platform {

struct Notification {
  int id = 0;
  std::chrono::milliseconds delay{};
  std::string title, message;
  engine::Color background;
  bool hasSound = false, vibrates = false, hasLights = false;
  std::string largeIcon, channel;
};

// Messages that a device shows while the game is not running. A desktop keeps them and shows none.
class Notifications {
 public:
  virtual ~Notifications() = default;
  virtual void Schedule(const Notification& notification) {
    scheduled[notification.id] = notification;
  }

  std::map<int, Notification> scheduled;  // by id
};

}  // namespace platform
