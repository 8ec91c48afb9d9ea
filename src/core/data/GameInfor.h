#pragma once

#include <string_view>

namespace game {

struct GameInfor {
  // Ends many storage keys: another version would leave the progress of all players behind.
  static constexpr std::string_view VERSION = "1.0.4";
};

}  // namespace game
