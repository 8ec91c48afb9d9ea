#pragma once

#include <vector>

namespace game {

enum class EBooster : int;

// Where the player equips himself for a level.
struct FormLoadout {
  static inline std::vector<EBooster> indexBoostersSelected;  // until the level shows them
};

}  // namespace game
