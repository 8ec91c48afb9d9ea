#pragma once

#include <vector>

namespace game {

// Which soldiers the player could unlock or improve with what he holds.
struct CharacterTips {
  static CharacterTips Instance() { return {}; }

  static std::vector<bool> GetLisEnableTips();  // any of them, then each
};

}  // namespace game
