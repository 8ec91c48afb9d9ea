/*
 * Shows two ladders of gifts, one for videos, whose steps are GiftVideoReward objects, and one for
 * time played. The online ladder is drawn from TimePlay::timeRunGame and one saved mark per
 * claimed step; EachFrame redraws it when that time changes. LoadOnlineGift selects a step,
 * ClickToReward changes the selection, and ClaimReward grants the selected one.
 */
#include "progression/daily/PopupGift.h"

#include "progression/daily/GiftVideoReward.h"
#include "progression/daily/TimePlay.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"

namespace game {
namespace {

constexpr int kOnlineSteps = PopupGift::TIME_ONLINEGIFT.size();

// Step -1 counts as 0 s, so that the first step's bar has a start.
int SecondsFor(int step) { return step < 0 ? 0 : 60 * PopupGift::TIME_ONLINEGIFT[step]; }
bool IsReached(int step) { return TimePlay::timeRunGame >= SecondsFor(step); }
std::string KeyOfStep(int step) { return Text("gui.online.gift.reward.", step); }
bool IsClaimed(int step) { return World::Current().preferences.GetInt(KeyOfStep(step)) == 1; }

// In English 59 s gives "59s" and 125 s gives "2m 5s", and from the last step on it stays at
// "45m". Other languages use the clock form, capped at the same 45 minutes.
std::string WritePlayTime(int seconds) {
  if (Localization::language != Language::English)
    return MinutesAndSeconds(std::min(seconds, SecondsFor(kOnlineSteps - 1)));
  if (IsReached(kOnlineSteps - 1)) return Text(PopupGift::TIME_ONLINEGIFT.back(), 'm');
  return seconds < 60 ? Text(seconds, 's') : Text(seconds / 60, "m ", seconds % 60, 's');
}

}  // namespace

void PopupGift::Show() {
  WidePopup::Show();
  // The new day is dealt with before the steps are set up, so that Oninit comes after any starting
  // over.
  GiftVideoReward::StartOverOnNewDay();
  for (int step = 0; step < std::ssize(ListGiftVideoReward); ++step)
    ListGiftVideoReward[step]->Oninit(step);
  ShowRewardCurrent();
  LoadOnlineGift();
}

void PopupGift::ShowRewardCurrent() {
  for (const Ref<GiftVideoReward>& step : ListGiftVideoReward) step->ReCheckButton();
  RefreshTopBar();
}

void PopupGift::EachFrame() {
  for (const Ref<GiftVideoReward>& step : ListGiftVideoReward) step->OnUpdate();
  if (shownTime_ != TimePlay::timeRunGame) ShowOnlineSteps();
}

void PopupGift::LoadOnlineGift() {
  for (int step = 0; step < kOnlineSteps; ++step)
    listReward.at(step)->txt_Amount->text =
        GetText(Localization0::Minutes, {Text(TIME_ONLINEGIFT[step])});
  // ShowOnlineSteps only ever raises this index, so it is set back first. After 700 s steps 0 (120
  // s) and 1 (600 s) are reached and step 1 gets selected; with none reached it is step 0.
  indexOnlineGiftCompleted = 0;
  ShowOnlineSteps();
  ClickToReward(indexOnlineGiftCompleted);
}

void PopupGift::ShowOnlineSteps() {
  shownTime_ = TimePlay::timeRunGame;
  for (int step = 0; step < kOnlineSteps; ++step) {
    CardBase& card = *listReward[step];
    if (IsReached(step)) indexOnlineGiftCompleted = step;
    card.img_Main->sprite = IsClaimed(step)   ? sprite_GiftDone
                            : IsReached(step) ? sprite_GiftClaim
                                              : sprite_GiftNotDone;
    card.obj_Open->Switch(IsReached(step) && !IsClaimed(step));
    // Each bar covers only the stretch from the step before: at 360 s step 1 has 240 of its 480 s,
    // which is half.
    card.img_Core->fillAmount =
        PartOf(shownTime_ - SecondsFor(step - 1), SecondsFor(step) - SecondsFor(step - 1));
  }
  txt_TimeCurrent->text = WritePlayTime(shownTime_);
  CheckButtonClaim();
}

void PopupGift::ClickToReward(int step) {
  // The buttons for next and back rely on this at both ends of the ladder.
  if (step < 0 || step >= kOnlineSteps) return;
  indexOnlineGiftSelect = step;
  for (int i = 0; i < kOnlineSteps; ++i) listReward[i]->obj_Active->Switch(i == step);
  const auto [item, amount] = listOnlineGift.at(step);
  txt_Infor->text = GetText(Localization0::Online_In, {Text(TIME_ONLINEGIFT[step])});
  img_Item->sprite = PopupManager::Instance()->sprite_Item.at(static_cast<size_t>(item));
  txt_NameItem->text = Text('+', amount, ' ', PopupManager::NameOfItem(item));
  CheckButtonClaim();
}

// A claimed step swaps the button for the claimed sign; one not yet reached keeps the button in
// view but dead.
void PopupGift::CheckButtonClaim() {
  const bool isClaimed = IsClaimed(indexOnlineGiftSelect);
  btn_Claim->object().Switch(!isClaimed);
  btn_Claim->interactable = IsReached(indexOnlineGiftSelect);
  obj_EffectBtnClaim->Switch(btn_Claim->interactable);
  obj_Claimed->Switch(isClaimed);
}

void PopupGift::ClaimReward() {
  const int step = indexOnlineGiftSelect;
  // The mark set below makes a second claim of the same step end here.
  if (!IsReached(step) || IsClaimed(step)) return;
  const InforReward gift{listOnlineGift.at(step).itemType, listOnlineGift[step].amountItem};
  world().preferences.Set(KeyOfStep(step), 1);
  PopupManager::SaveReward(gift.item, gift.amount, Text("OnlineGift_Index:", step));
  PopupManager::Instance()->ShowCongratulation(std::vector{gift}, true);
  ShowOnlineSteps();
}

}  // namespace game
