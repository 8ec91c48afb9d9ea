/*
 * Spreads the rewards of a rank over a fixed row of cards.
 */
#include "progression/rewards/RankCards.h"

#include "menus/shell/CardBase.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/RankManager.h"

namespace game {

void ShowRankCards(const RankInfor& rank, const std::vector<Ref<CardBase>>& cards) {
  const std::vector<InforReward> rewards = RankManager::RewardsOf(rank);
  for (size_t i = 0; i < cards.size(); ++i) {
    // With two rewards and four cards, the first two are switched on and filled and the last two
    // switched off. Rewards beyond the number of cards are not shown.
    cards[i]->object().Switch(i < rewards.size());
    if (i < rewards.size())
      PopupManager::Instance()->FillCard(*cards[i], rewards[i].item, rewards[i].amount);
  }
}

}  // namespace game
