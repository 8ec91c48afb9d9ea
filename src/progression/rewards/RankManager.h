#pragma once

#include <string>

namespace game {

struct RankInfor;

// The rank of the player's account. It grows with all the experience that he ever earned.
struct RankManager {
  static const RankInfor& GetRankCurrentByExp(int totalExp);
  static const RankInfor& GetRankInfoByLevel(int level);  // beyond the last one, the last

  static void AddExp(int exp);
  // How far he is on the way to the next rank.
  static std::string ExpCurrent();  // "30/120", or "MAX"
  static float ExpCurrent01();
};

}  // namespace game
