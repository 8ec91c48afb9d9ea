#pragma once

#include <vector>

namespace game {

class KorrinProfile;

// Which soldiers the player could unlock or improve with what he holds.
struct CharacterTips {
  static CharacterTips Instance() { return {}; }

  static std::vector<bool> GetLisEnableTips();  // any of them, then each
  static bool CanUpgrade(const KorrinProfile& soldier);
  static bool CanRankUp(const KorrinProfile& soldier);
};

}  // namespace game
