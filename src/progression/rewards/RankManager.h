#pragma once

#include <functional>
#include <string>
#include <vector>

#include "progression/rewards/InforReward.h"

namespace game {

struct RankInfor;

// The rank of the player's account. It grows with all the experience that he ever earned.
struct RankManager {
  static const RankInfor& GetRankCurrentByExp(int totalExp);
  static const RankInfor& GetRankInfoByLevel(int level);  // beyond the last one, the last

  static std::vector<InforReward> RewardsOf(const RankInfor& rank);

  static int GetTotalExp();
  // Pays every rank that is reached at once, and lets a popup tell of each. `callback` runs when
  // the last of them closes.
  static void AddExp(int exp, std::function<void(bool)> callback = {});
  // How far he is on the way to the next rank.
  static std::string ExpCurrent();  // "30/120", or "MAX" in the interface's language
  static float ExpCurrent01();
  static std::string ExpCurrent(int exp, const RankInfor& current, const RankInfor& next);
  static float ExpCurrent01(int exp, const RankInfor& current, const RankInfor& next);
};

}  // namespace game
