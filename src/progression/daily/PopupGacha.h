#pragma once

#include <string>
#include <vector>

#include "engine/motion/PresetTween.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "progression/popups/WidePopup.h"
#include "progression/rewards/InforReward.h"

namespace game {

class FactoryObject;
class GachaChildSpine;

// Where crates are opened. What they hold is drawn and granted at the press.
class PopupGacha : public WidePopup {
 public:
  enum Kind { kCommon, kEpic };

  std::vector<Ref<GachaChildSpine>> gachaChild;  // by kind, as are the colours and stages
  std::vector<Color> gachaNameColors;
  std::vector<Ref<SceneObject>> objReward;  // each plays its opening when it is switched on
  Ref<Label> txtGachaName, txt_AmountGacha, txtButtonSpin, txtTimeFree;
  Ref<Button> btn_Spin;
  Ref<SceneObject> obj_EffectBtnSpin, objImgVideo;
  Ref<PresetTween> twn_ScaleBtnPlus;
  Ref<FactoryObject> listComponnetGacha;  // the strip of what a crate may hold

  // The box of odds. Each of its labels stands below the cards of a group of items.
  using Groups = std::vector<std::vector<std::string>>;  // of names of items
  Groups PercentBox1, PercentBox2;                       // of the common crate, and of the epic one
  Ref<SceneObject> objInfor;
  Ref<Label> txtName;
  Ref<Image> imgBox;
  std::vector<Ref<Label>> txtPercentItem;

  int idGachaSelect = kCommon;

  void Show() override;
  void OnClose() override;  // not while a crate opens
  void ClickToGacha(int kind);
  void BtnClickToGacha(int kind);
  void CheckButtonSpin();
  void CheckGachaFree();
  void SpinGacha();
  void BuyGacha();
  void ShowInforBox();
  void DisableInforBox();
  bool IsInforBoxShown() const { return objInfor->isSwitchedOn(); }

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PopupGacha, (WidePopup),
                       (gachaChild, gachaNameColors, objReward, txtGachaName, txt_AmountGacha,
                        txtButtonSpin, txtTimeFree, btn_Spin, obj_EffectBtnSpin, objImgVideo,
                        twn_ScaleBtnPlus, listComponnetGacha, objInfor, PercentBox1, PercentBox2,
                        txtName, imgBox, txtPercentItem, BtnClickToGacha, SpinGacha, BuyGacha,
                        ShowInforBox, DisableInforBox),
                       (), ())

 private:
  enum class Cost { Nothing, Video, Crate, Waiting };

  static Cost CostOf(int kind);
  static bool PayFor(int kind, Cost cost);
  void Open(int kind, Cost cost);
  Routine ShowAnimReward(int kind, std::vector<InforReward> lines);
  void OfferAgain();  // once he pauses
  void ShowOdds(const Groups& groups);
  void ScrollStrip();
  void CountDown();

  bool isOpening_ = false;
  float scrolled_ = 0;  // interface units
  int shownWait_ = -1;  // s
  int shownOwned_ = 0;
};

}  // namespace game
