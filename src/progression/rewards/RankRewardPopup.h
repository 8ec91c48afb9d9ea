#pragma once

#include <deque>

#include "engine/sound/SoundSource.h"
#include "menus/shell/CardBase.h"
#include "progression/popups/PopupBase.h"
#include "progression/rewards/RankInfor.h"

namespace game {

// Tells of a new rank, and of what it has paid.
class RankRewardPopup : public PopupBase {
 public:
  Ref<Image> imgIconRank;
  Ref<Label> txtName;
  Ref<SoundSource> mAudio;
  std::vector<Ref<CardBase>> cardRewardItems;
  RankInfor infor;
  std::function<void(bool)> onClosed;

  // While another rank is shown, this one waits its turn.
  void Tell(const RankInfor& rank, std::function<void(bool)> closed);
  void SetHeld(bool isHeld);  // meanwhile all of them wait
  void Show() override;
  void OnClose() override;

  BOOST_DESCRIBE_CLASS(RankRewardPopup, (PopupBase),
                       (imgIconRank, txtName, mAudio, cardRewardItems), (), ())

 private:
  void ShowNext();

  std::deque<std::pair<RankInfor, std::function<void(bool)>>> waiting_;
  bool isHeld_ = false;
};

}  // namespace game
