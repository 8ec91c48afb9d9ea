#pragma once

#include <array>
#include <vector>

#include "menus/shell/CardBase.h"
#include "progression/popups/WidePopup.h"

namespace game {

class GiftVideoReward;

struct OnlineGift {
  Item itemType{};
  int amountItem = 0;
};
BOOST_DESCRIBE_STRUCT(OnlineGift, (), (itemType, amountItem))

// Two ladders of gifts: for videos, anew each day, and for long play, each gift once for ever.
class PopupGift : public WidePopup {
 public:
  static constexpr std::string_view kTemplate = "Popup/Popup_Gift";
  static constexpr std::array TIME_ONLINEGIFT{2, 10, 20, 30, 45};  // min

  std::vector<Ref<GiftVideoReward>> ListGiftVideoReward;

  std::vector<Ref<CardBase>> listReward;  // the steps of play time
  std::vector<OnlineGift> listOnlineGift;
  Ref<Label> txt_TimeCurrent, txt_Infor, txt_NameItem;
  Ref<Image> img_Item;
  Ref<Button> btn_Claim;
  Ref<SceneObject> obj_EffectBtnClaim, obj_Claimed;
  Asset<Sprite> sprite_GiftNotDone, sprite_GiftClaim, sprite_GiftDone;
  int indexOnlineGiftSelect = 0;
  int indexOnlineGiftCompleted = 0;  // the last one that is reached

  void Show() override;
  void ShowRewardCurrent();
  void LoadOnlineGift();
  void ClickToReward(int step);
  void ClickToNextReward() { ClickToReward(indexOnlineGiftSelect + 1); }
  void ClickToBackReward() { ClickToReward(indexOnlineGiftSelect - 1); }
  void ClaimReward();
  void OpenTab(int /*indexTab*/) {}  // both ladders are in view

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PopupGift, (WidePopup),
                       (ListGiftVideoReward, listReward, listOnlineGift, txt_TimeCurrent, txt_Infor,
                        txt_NameItem, img_Item, btn_Claim, obj_EffectBtnClaim, obj_Claimed,
                        sprite_GiftNotDone, sprite_GiftClaim, sprite_GiftDone, ClickToReward,
                        ClickToNextReward, ClickToBackReward, ClaimReward),
                       (), ())

 private:
  void ShowOnlineSteps();
  void CheckButtonClaim();

  int shownTime_ = -1;  // s
};

}  // namespace game
