#pragma once

#include <string_view>

#include "tools/Session.h"

namespace game {

// A player who begins with nothing and makes his way through the campaign by the real menus. He
// watches no video, and spends what he earns on his first gun and his first soldier.
class Career {
 public:
  Career(std::uint64_t seed, bool upgrades);

  bool Attempt(int level);  // true if he has won it
  float Hours();            // of play so far

 private:
  void Reach(std::string_view button);
  void Click(std::string_view button);
  bool Fight();
  void OpenChests();
  void Spend();
  bool Improve(std::string_view form, int (*progress)());

  Session session_;
  const bool upgrades_;
  const LocalTime start_ = session_.clock().Local();
};

}  // namespace game
