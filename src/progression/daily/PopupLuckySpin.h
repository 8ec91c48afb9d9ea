#pragma once

#include <vector>

#include "engine/sound/SoundSource.h"
#include "menus/shell/CardBase.h"
#include "progression/popups/WidePopup.h"

namespace game {

class PopupAddSpin;

// The wheel of fortune. What it brings is drawn and granted at the press; the turning only tells.
class PopupLuckySpin : public WidePopup {
 public:
  static constexpr std::string_view kTemplate = "Popup/Popup_LucySpin";
  static constexpr int kSlots = 10;

  Ref<SceneObject> wheel;                // it turns below a pointer at its top
  std::vector<Ref<CardBase>> itemSpins;  // clockwise from the top
  Ref<Button> btnSpin;
  Ref<SceneObject> obj_EffectBtnSpin, objVideo;
  Ref<PopupAddSpin> addSpin;
  Ref<Label> txtTotalSpin, txtSpin, txtFreeSpin, txtWaitTime;
  Ref<SoundSource> audioSpin, audioSpinDone;

  int lockSpinId = 0;   // the slot that was drawn
  int spinId = 0;       // the one below the pointer
  bool isSpin = false;  // until the reward is shown

  void Show() override;
  void OnClose() override;  // not during a spin
  void OnSpin();
  void OnAddSpin();

  static int GetSpin();  // draws a slot
  static bool IsRewardedVideoReady();

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PopupLuckySpin, (WidePopup),
                       (wheel, itemSpins, btnSpin, obj_EffectBtnSpin, objVideo, addSpin,
                        txtTotalSpin, txtSpin, txtFreeSpin, txtWaitTime, audioSpin, audioSpinDone,
                        OnSpin, OnAddSpin),
                       (), ())

 private:
  void ShowButtonSpin();
  void ShowTotalSpin();
  void ResetStateSpin();
  void PlaySpin();
  Routine TurnWheel();
  void UpdateSpin(float degrees);
  void TurnTo(float degrees);
  void ShowBorderWenSpinning();
  Routine StopSpin();
  void SpinDone();
  void GetSpinReward();
  void ActiveBlackSpin(int slot, bool on) { itemSpins.at(slot)->obj_Lock->Switch(on); }
  void ActiveHighlightSpin(int slot, bool on) { itemSpins.at(slot)->obj_Active->Switch(on); }
};

}  // namespace game
