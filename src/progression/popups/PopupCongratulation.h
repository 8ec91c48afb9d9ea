#pragma once

#include <optional>

#include "core/FactoryObject.h"
#include "engine/ui/Image.h"
#include "progression/popups/PopupBase.h"
#include "progression/rewards/InforReward.h"

namespace game {

class CardReward;

// Shows, card by card, what the player has just got, and may offer it once more for a video.
class PopupCongratulation : public PopupBase {
 public:
  Ref<FactoryObject> listRewards;  // of CardReward
  Ref<SceneObject> objSkip, objDoubleReward, objTapScreenToSkip;
  Ref<Label> txtobjVideoLoading;
  Ref<Image> imgBGVideo;
  Color colorNotReady, colorReady;
  bool isDoubleReward = false;

  void ShowListReward(const std::optional<std::vector<InforReward>>& list,
                      std::function<void()> actionClose, bool isDoubleReward);
  void OnDoubleReward();

  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(PopupCongratulation, (PopupBase),
                       (listRewards, objSkip, objDoubleReward, objTapScreenToSkip,
                        txtobjVideoLoading, imgBGVideo, colorNotReady, colorReady, OnDoubleReward),
                       (), ())

 private:
  void DoubleReward();
  void MakeCards(int count);
  Routine Reveal(bool isBonus);
  void ShowCard(CardReward& card, const InforReward& reward, bool isBonus) const;
  Routine OfferVideo();

  std::vector<InforReward> rewards_;
  int showing_ = 0;  // counts the lists, so that a late video cannot double the wrong one
};

}  // namespace game
