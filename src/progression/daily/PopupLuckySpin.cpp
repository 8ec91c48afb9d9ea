/*
 * Runs the wheel of fortune, paid for with a ticket or, when the free spin is due, with a video.
 * OnSpin settles the price, and PlaySpin draws the slot and grants its prize before the wheel
 * moves. TurnWheel and StopSpin then act out the result held in lockSpinId, and SpinDone shows it
 * and sets the popup back. In between isSpin bars closing, another spin and buying more.
 */
#include "progression/daily/PopupLuckySpin.h"

#include <array>
#include <cmath>
#include <numeric>

#include "core/persistence/ProfileManager.h"
#include "engine/Utf8.h"
#include "fx/SoundSettings.h"
#include "online/adverts/AdiveryManager.h"
#include "progression/Prices.h"
#include "progression/daily/PopupAddSpin.h"
#include "progression/daily/SpinProfile.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/quests/DailyQuestManager.h"

namespace game {
namespace {

constexpr float kSlotAngle = 360.f / PopupLuckySpin::kSlots;  // degrees
constexpr int kRounds = 5;
constexpr float kTurnTime = 3.5f;  // s, as long as its sound
constexpr int kBlinks = 3;
constexpr float kBlinkTime = 0.2f;  // s

SpinProfile& Spins() { return *ProfileManager::spinProfile; }

}  // namespace

void PopupLuckySpin::Show() {
  WidePopup::Show();
  // A wheel that is still turning is left alone, as a reset would break into its routine.
  if (isSpin) return;
  ResetStateSpin();
  for (int slot = 0; slot < kSlots; ++slot) {
    CardBase& card = *itemSpins.at(slot);
    PopupManager::Instance()->FillCard(card, Spins().GetSpinGift(slot),
                                       Spins().GetSpinAmount(slot));
    card.txt_Amount->text = Text('x', card.value);
  }
}

void PopupLuckySpin::OnClose() {
  if (addSpin->isActive) return addSpin->OnClose();
  if (!isSpin) WidePopup::OnClose();
}

void PopupLuckySpin::ResetStateSpin() {
  TurnTo(0);
  for (int slot = 0; slot < kSlots; ++slot) {
    ActiveBlackSpin(slot, false);
    ActiveHighlightSpin(slot, false);
  }
  ShowButtonSpin();
}

bool PopupLuckySpin::IsRewardedVideoReady() {
  return AdiveryManager::HasVideo(AdiveryManager::REWARDED_FREE_SPIN);
}

// Tickets, the wait and the video all change by themselves.
void PopupLuckySpin::EachFrame() { ShowButtonSpin(); }

void PopupLuckySpin::ShowTotalSpin() { txtTotalSpin->text = Text(Spins().TotalSpin.Data()); }

// A ticket goes before the video, as in OnSpin, and only the video needs one to be ready.
void PopupLuckySpin::ShowButtonSpin() {
  if (!isSpin) ShowTotalSpin();  // he may have won tickets
  const bool hasTicket = Spins().TotalSpin > 0;
  const bool isFree = Spins().Free();
  btnSpin->interactable = !isSpin && (hasTicket || (isFree && IsRewardedVideoReady()));
  obj_EffectBtnSpin->Switch(btnSpin->interactable);
  txtFreeSpin->object().Switch(!isFree);
  txtWaitTime->object().Switch(!isFree);
  txtWaitTime->text = MinutesAndSeconds(Spins().WaitTime);

  const bool asksForVideo = !isSpin && !hasTicket && isFree;
  // The switch of objVideo remembers which caption is shown, so the text is written only on a
  // change or when it is still empty.
  if (asksForVideo == objVideo->isSwitchedOn() && !txtSpin->text.empty()) return;
  objVideo->Switch(asksForVideo);
  txtSpin->text = UpperCase(GetText(asksForVideo ? Localization0::Spin_now : Localization0::Spin));
}

void PopupLuckySpin::OnAddSpin() {
  if (!isSpin) addSpin->Show();
}

void PopupLuckySpin::OnSpin() {
  if (isSpin) return;
  if (Spins().TotalSpin > 0) {
    if (Charge({{Item::Ticket_Spin, 1}}, "OnSpin")) PlaySpin();
    return;
  }
  if (!Spins().Free()) return;
  AdiveryManager::ShowVideo(&AdiveryManager::ShowRewardedFreeSpin,
                            [self = Ref(*this)](bool isWatched) {
                              if (!isWatched || !self || !self->isActive) return;
                              // The free spin is used up only after the video was watched and with
                              // the popup still open.
                              Spins().SetFree(false);
                              self->PlaySpin();
                            });
}

// Draws a slot in proportion to its rate, in whole thousandths. With weights 500, 300 and 200 a
// draw of 600 leaves 100 after slot 0 and falls below zero at slot 1. A slot of weight 0 is passed
// over, and slot 0 is the fallback.
int PopupLuckySpin::GetSpin() {
  std::array<int, kSlots> weights;
  for (int slot = 0; slot < kSlots; ++slot)
    weights[slot] = static_cast<int>(Spins().GetSpinRate(slot) * 1000);
  int left = RandomBelow(0, std::accumulate(weights.begin(), weights.end(), 0));
  for (int slot = 0; slot < kSlots; ++slot)
    if ((left -= weights[slot]) < 0) return slot;
  return 0;
}

void PopupLuckySpin::PlaySpin() {
  PopupManager::Click();
  // Shows the total with the ticket gone but the prize not yet in. From isSpin on, ShowButtonSpin
  // leaves the total alone, so tickets won don't give the result away.
  ShowTotalSpin();
  isSpin = true;
  HoldPurse(true);
  lockSpinId = GetSpin();
  Spins().ClampSpinGift(lockSpinId);
  DailyQuestManager::Instance().MissionLuckySpin();
  StartRoutine(TurnWheel());
}

Routine PopupLuckySpin::TurnWheel() {
  if (IsSoundOn()) audioSpin->Play();
  // Five rounds backwards and then on to the slot: slot 3 ends at 108 - 1800 = -1692 degrees.
  const float end = kSlotAngle * static_cast<float>(lockSpinId) - 360 * kRounds;
  for (float time = 0; time < kTurnTime; time += kFrameTime) {
    // Starts fast and slows down: at half the time about 82% of the way is done.
    UpdateSpin(end * (1 - std::pow(1 - time / kTurnTime, 2.5f)));
    co_await NextFrame();
  }
  // The loop ends short of the full time, so the exact end is set here.
  TurnTo(end);
  if (IsSoundOn()) audioSpinDone->Play();
  co_await StopSpin();
}

void PopupLuckySpin::UpdateSpin(float degrees) {
  TurnTo(degrees);
  ShowBorderWenSpinning();
}

// The cards stay upright.
void PopupLuckySpin::TurnTo(float degrees) {
  wheel->SetLocalRotation(degrees);
  for (const Ref<CardBase>& card : itemSpins) card->object().SetLocalRotation(-degrees);
  // The remainder of a negative number is negative in C++, hence the added kSlots: -1692 / 36 =
  // -47, the remainder is -7, and the slot is 3.
  spinId = (static_cast<int>(std::lround(degrees / kSlotAngle)) % kSlots + kSlots) % kSlots;
}

void PopupLuckySpin::ShowBorderWenSpinning() {
  for (int slot = 0; slot < kSlots; ++slot) {
    ActiveBlackSpin(slot, slot != spinId);
    ActiveHighlightSpin(slot, slot == spinId);
  }
}

Routine PopupLuckySpin::StopSpin() {
  co_await Seconds(2 * kBlinkTime);
  // Even changes switch the light off and odd ones on, so the three blinks end with the slot lit.
  for (int change = 0; change < 2 * kBlinks; ++change) {
    co_await Seconds(kBlinkTime);
    ActiveHighlightSpin(lockSpinId, change % 2 == 1);
  }
  co_await Seconds(0.25f);
  SpinDone();
}

void PopupLuckySpin::SpinDone() {
  const InforReward won{Spins().GetSpinGift(lockSpinId), Spins().GetSpinAmount(lockSpinId)};
  PopupManager::Instance()->ShowCongratulation(std::vector{won}, true, [this] {
    PopupManager::Instance()->StartRoutine(HideUntilPause(0, btnSpin->object()));
  });
  GetSpinReward();
}

// The prize was granted at the press; only now does the top bar tell of it.
void PopupLuckySpin::GetSpinReward() {
  isSpin = false;
  HoldPurse(false);
  ResetStateSpin();
  RefreshTopBar();
}

}  // namespace game
