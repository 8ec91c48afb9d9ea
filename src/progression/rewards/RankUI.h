#pragma once

#include "engine/ui/Slider.h"
#include "menus/shell/CardBase.h"
#include "progression/rewards/RankCards.h"

namespace game {

// The player's rank, the way to the next one, and what that will pay.
class RankUI : public Component {
 public:
  Ref<Image> imgIconMain, imgIconCurrent, imgIconNext;
  Ref<Label> txtName, txtExpCurrent;
  Ref<Slider> progress;
  std::vector<Ref<CardBase>> rankRewardItems;

  void ShowInfor();
  void ShowReward(const RankInfor& rank) const { ShowRankCards(rank, rankRewardItems); }

  BOOST_DESCRIBE_CLASS(RankUI, (),
                       (imgIconMain, imgIconCurrent, imgIconNext, txtName, txtExpCurrent, progress,
                        rankRewardItems),
                       (), ())
};

}  // namespace game
