#pragma once

#include <vector>

namespace game {

enum class EBooster : int;

// Where the player equips himself for a level.
struct FormLoadout {
  enum Type { Campaign, BossMode };
  static inline Type typeForm = Campaign;                     // what follows on it
  static inline std::vector<EBooster> indexBoostersSelected;  // until the level shows them
};

}  // namespace game
