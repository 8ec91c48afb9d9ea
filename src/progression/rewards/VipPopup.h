#pragma once

#include <vector>

#include "engine/ui/Image.h"
#include "menus/shell/CardBase.h"
#include "progression/popups/WidePopup.h"

namespace game {

class VipBar;
class VipPopupDescript;

// What each VIP level brings, and the gift for reaching it.
class VipPopup : public WidePopup {
 public:
  Ref<VipBar> vipBar;
  Ref<VipPopupDescript> vipDes;
  Ref<Label> txtNote;
  Ref<Image> imgLevel;                                     // the one that is looked at
  std::vector<Ref<SceneObject>> imgBtnVips, imgThongBaos;  // by level: chosen; a gift waits
  std::vector<Ref<CardBase>> cardsOfGift;
  Ref<Button> btn_GetReward;
  Ref<SceneObject> imgReceived, obj_EffectBtnGetReward, obj_ListTextDailyBenefits;

  int vipLevel = 0;  // that is looked at
  std::function<void(bool)> isClosed;
  bool isInapp = false;  // it was opened from the shop

  void Show() override;
  void OnClose() override;
  void ShowVip(int index);
  void GetVipReward();

  BOOST_DESCRIBE_CLASS(VipPopup, (WidePopup),
                       (vipBar, vipDes, txtNote, imgLevel, imgBtnVips, imgThongBaos, cardsOfGift,
                        btn_GetReward, imgReceived, obj_EffectBtnGetReward,
                        obj_ListTextDailyBenefits, ShowVip, GetVipReward),
                       (), ())

 private:
  void CheckReward();
  void ActiveThongBao(int level);
  void ShowVipPanel();
  void ShowCurrentInfo();
  void ShowBtnVip();
  void LeadTutorial();
};

}  // namespace game
