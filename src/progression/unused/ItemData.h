#pragma once

#include <string>

namespace game {

// So many of something, with its place in a list.
struct ItemData {
  int index = 0;
  std::string id;
  int amount = 0;
};

}  // namespace game
