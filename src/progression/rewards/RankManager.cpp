#include "progression/rewards/RankManager.h"

#include <algorithm>

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/Math.h"

namespace game {
namespace {

struct Way {
  int done = 0;
  int length = 0;  // 0: there is no higher rank
};

Way WayToNextRank() {
  const int total = *ProfileManager::ExpRankProfile;
  const RankInfor& current = RankManager::GetRankCurrentByExp(total);
  const RankInfor& next = RankManager::GetRankInfoByLevel(current.Level + 1);
  return {total - current.Exp, next.Exp - current.Exp};
}

}  // namespace

const RankInfor& RankManager::GetRankCurrentByExp(int totalExp) {
  const auto& ranks = DataLoader::rankInfor;
  const auto above = std::find_if(ranks.begin(), ranks.end(),
                                  [=](const RankInfor& rank) { return rank.Exp > totalExp; });
  return above == ranks.begin() ? *above : *(above - 1);
}

const RankInfor& RankManager::GetRankInfoByLevel(int level) {
  return DataLoader::rankInfor.at(
      std::min(level, static_cast<int>(DataLoader::rankInfor.size()) - 1));
}

void RankManager::AddExp(int exp) {
  constexpr int kDevelopersExp = 500;
  IntProfileData& total = *ProfileManager::ExpRankProfile;
  total.setValue(total + (ProfileManager::unlockAll ? kDevelopersExp : exp));
}

std::string RankManager::ExpCurrent() {
  const Way way = WayToNextRank();
  return way.length == 0 ? "MAX" : Text(way.done, '/', way.length);
}

float RankManager::ExpCurrent01() {
  const Way way = WayToNextRank();
  return way.length == 0 ? 1 : Clamp01(static_cast<float>(way.done) / way.length);
}

}  // namespace game
