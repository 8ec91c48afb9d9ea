#pragma once

#include <string_view>

namespace game {

// Nicknames from all over the world.
class PvP_FakeName {
 public:
  static std::string_view GetRandomName();
  static std::string_view GetName(int id);  // throws beyond the list
};

}  // namespace game
