/*
 * Runs a daily ladder of five gifts, each claimed by watching a video. The saved state of a step
 * goes from not ready through counting down and ready to claim to completed, and a separate saved
 * number tells which step is next. Oninit must give the component its step before ReCheckButton
 * loads the state; OnUpdate then ends the countdown, and OnClaim shows the video. GetReward
 * completes the step, opens the next one and pays.
 */
#include "progression/daily/GiftVideoReward.h"

#include "core/Calendar.h"
#include "core/persistence/RangedProfileData.h"
#include "engine/Utf8.h"
#include "online/adverts/AdiveryManager.h"
#include "progression/daily/PopupGift.h"
#include "progression/daily/SavedDay.h"
#include "progression/daily/TimePlay.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"

namespace game {
namespace {

// One row for each step, in order; the same row fills the cards and is paid out.
const std::vector<InforReward> kVideoRewards[GiftVideoReward::kSteps] = {
    {{Item::Gem, 5}},
    {{Item::Gem, 10}, {Item::Medkit, 3}},
    {{Item::Gem, 15}, {Item::Booster_Damage, 3}, {Item::Common_Crate, 3}},
    {{Item::Gem, 20}, {Item::Booster_Amor, 3}, {Item::Common_Crate, 3}, {Item::Epic_Crate, 1}},
    {{Item::Gem, 30}, {Item::Medkit, 5}, {Item::Common_Crate, 5}, {Item::Epic_Crate, 2}},
};

RangedProfileData SavedStep() {
  return {"com.mirodane.kelvastor2.VideoRewardDaily.RewardCurrent6", 0, 0, GiftVideoReward::kSteps};
}

RangedProfileData SavedState(int step) {
  return {Text("com.mirodane.kelvastor2.GiftVideoReward6", step), GiftVideoReward::NOT_READY,
          GiftVideoReward::NOT_READY, GiftVideoReward::COMPLETED};
}

}  // namespace

void GiftVideoReward::StartOverOnNewDay() {
  SavedDay day("com.mirodane.kelvastor2.VideoRewardDaily.Day6");
  if (!day.IsNewDay()) return;
  day.Set();
  SavedStep().setValue(0);
  for (int step = 0; step < kSteps; ++step) OnReset(step);
  // Must follow the loop, which would otherwise put the first step back to not ready.
  SaveState(0, READY_TO_COUNTDOWN);
}

int GiftVideoReward::RewardCurrent() { return SavedStep(); }

void GiftVideoReward::SaveState(int step, State state) { SavedState(step).setValue(state); }

void GiftVideoReward::Oninit(int step) {
  step_ = step;
  txt_ReadyToClaim->text = txt_NotReady->text = UpperCase(GetText(Localization0::Get_reward));
  FillCards(cardReward, kVideoRewards[step]);
}

void GiftVideoReward::ReCheckButton() {
  state = static_cast<State>(SavedState(step_).Data());
  // The state serves as the index into the objects, so their order must match the enum.
  ShowOnly(objButtonState, state);
}

void GiftVideoReward::OnUpdate() {
  if (state != READY_TO_COUNTDOWN) return;
  // With 300 s asked for and 120 s played, 180 s are left. The played time is shared by all steps.
  const int left = TimeGetReward - TimePlay::timeVideoReward;
  txtTime->text = MinutesAndSeconds(left);
  if (left > 0) return;
  SaveState(step_, READY_TO_CLAIM);
  ReCheckButton();
}

void GiftVideoReward::OnClaim() {
  if (state != READY_TO_CLAIM) return;
  PopupManager::Click();
  AdiveryManager::ShowVideo(
      &AdiveryManager::ShowRewardedFreeGift,
      [step = step_, popup = object().FindInParents<PopupGift>()](bool isWatched) {
        if (isWatched) GetReward(step);
        if (popup) popup->ShowRewardCurrent();
      });
}

void GiftVideoReward::GetReward(int step) {
  // The saved state is read again, so a second report for the same step pays nothing.
  if (SavedState(step) != READY_TO_CLAIM) return;
  SaveState(step, COMPLETED);
  // After the last step this saves 5, the top of the range, which means that all are claimed.
  SavedStep().setValue(step + 1);
  if (step + 1 < kSteps) {
    // The next countdown starts from zero, so time played before this claim does not count towards
    // it.
    TimePlay::Restart(TimePlay::timeVideoReward);
    SaveState(step + 1, READY_TO_COUNTDOWN);
  }
  GrantAll(kVideoRewards[step], Text("VideoGift_Index:", kVideoRewards[step].size()));
  PopupManager::Instance()->ShowCongratulation(kVideoRewards[step]);
}

}  // namespace game
