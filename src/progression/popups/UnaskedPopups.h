#pragma once

#include "progression/shop/InAppManager.h"

namespace game {

// The daily gift and the sales open by themselves, in the main menu and over a result. A `Session`
// keeps them shut, so that only those who are about them have to click them away.
struct UnaskedPopups {
  static inline bool mayOpen = true;
  static bool MaySell() { return mayOpen && InAppManager::Store(); }
};

}  // namespace game
