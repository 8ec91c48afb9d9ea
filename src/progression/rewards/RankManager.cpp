/*
 * Turns the total experience into a rank, pays for newly reached ranks and describes the way to
 * the next one. Only the total and the last claimed level are saved; the current rank is derived
 * from the total each time. A rank's Level is used as its index in DataLoader::rankInfor.
 */
#include "progression/rewards/RankManager.h"

#include <algorithm>

#include "core/SaturatedSum.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/Math.h"
#include "engine/Utf8.h"
#include "progression/popups/PopupManager.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

const RankInfor& Current() { return RankManager::GetRankCurrentByExp(RankManager::GetTotalExp()); }
const RankInfor& Next() { return RankManager::GetRankInfoByLevel(Current().Level + 1); }

}  // namespace

const RankInfor& RankManager::GetRankCurrentByExp(int totalExp) {
  const auto& ranks = DataLoader::rankInfor;
  // Finds the first rank that is still out of reach; the one before it is current. This needs a
  // filled table sorted by Exp. With ranks at 0, 100 and 220, a total of 130 stops at 220 and
  // gives the rank at 100. Past the last rank the search ends at end(), which gives the last one.
  const auto above = std::find_if(ranks.begin(), ranks.end(),
                                  [=](const RankInfor& rank) { return rank.Exp > totalExp; });
  return above == ranks.begin() ? *above : *(above - 1);
}

const RankInfor& RankManager::GetRankInfoByLevel(int level) {
  // Clamping makes the rank after the last one the last one itself. The progress functions
  // recognise the top by that: both ranks then have the same Exp.
  return DataLoader::rankInfor.at(
      std::clamp(level, 0, static_cast<int>(DataLoader::rankInfor.size()) - 1));
}

int RankManager::GetTotalExp() { return *ProfileManager::ExpRankProfile; }

std::vector<InforReward> RankManager::RewardsOf(const RankInfor& rank) {
  std::vector<InforReward> rewards = {{Item::Gold, rank.Gold},
                                      {Item::Gem, rank.Gem},
                                      {Item::Common_Crate, rank.Gacha_C},
                                      {Item::Epic_Crate, rank.Gacha_B}};
  // Amounts of zero are dropped, so that neither a card nor a payment is made for them.
  std::erase_if(rewards, [](const InforReward& reward) { return reward.amount <= 0; });
  return rewards;
}

void RankManager::AddExp(int exp, std::function<void(bool)> callback) {
  constexpr int kDevelopersExp = 500;
  IntProfileData& total = *ProfileManager::ExpRankProfile;
  total.setValue(SaturatedSum(total, ProfileManager::unlockAll ? kDevelopersExp : exp));

  IntProfileData& claimed = *ProfileManager::LevelRankClaimedProfile;
  // Read after the new total is stored, since Current() works from the saved value.
  const int reached = Current().Level;
  while (claimed < reached) {
    const RankInfor& rank = GetRankInfoByLevel(std::max<int>(claimed, 0) + 1);
    // The level is marked as claimed before its rewards are saved, and this also moves the loop
    // on. With 2 claimed and 4 reached, ranks 3 and 4 are paid in turn.
    claimed.setValue(rank.Level);
    for (const InforReward& reward : RewardsOf(rank))
      PopupManager::SaveReward(reward.item, reward.amount, Text("RankUpAccount:", rank.Level));
    // Rewards are saved even where no popup can be shown. The callback goes with the last rank
    // only, and it does not run if no rank was gained or no popup was shown.
    if (const auto& popups = PopupManager::Existing(); popups && popups->mCanvas)
      popups->ShowRankRewardPopup(rank, rank.Level == reached ? callback : nullptr);
  }
}

std::string RankManager::ExpCurrent() { return ExpCurrent(GetTotalExp(), Current(), Next()); }
float RankManager::ExpCurrent01() { return ExpCurrent01(GetTotalExp(), Current(), Next()); }

std::string RankManager::ExpCurrent(int exp, const RankInfor& current, const RankInfor& next) {
  if (next.Exp == current.Exp) return UpperCase(GetText(Localization0::Maximum));
  // With ranks at 100 and 220 and a total of 130, this gives "30/120". A total below the current
  // rank counts as 0.
  return Text(std::max(exp, current.Exp) - current.Exp, '/', next.Exp - current.Exp);
}

float RankManager::ExpCurrent01(int exp, const RankInfor& current, const RankInfor& next) {
  if (next.Exp == current.Exp) return 1;
  return Clamp01((static_cast<float>(exp) - current.Exp) / (next.Exp - current.Exp));
}

}  // namespace game
