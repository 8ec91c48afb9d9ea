/*
 * A plain record of one connection, with defaults for a new one.
 */
#pragma once

#include <string>

namespace game {

struct NetworkConnection {
  bool isReady = false;
  int connectionId = 0;
  std::string address;
};

}  // namespace game
