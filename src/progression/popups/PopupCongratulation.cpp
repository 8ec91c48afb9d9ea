/*
 * Reveals a list of rewards card by card, then waits for a tap or offers a video that grants the
 * list again. `ShowListReward` resets the popup and starts `Reveal`, which ends in `OfferVideo`
 * while doubling is on. A watched video saves the rewards and runs `Reveal` once more, with bonus
 * cards behind the first ones. The first grant is not made here: the list passed in is only shown.
 */
#include "progression/popups/PopupCongratulation.h"

#include "engine/Utf8.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Grid.h"
#include "fx/AudioClick.h"
#include "menus/cards/CardReward.h"
#include "online/adverts/AdiveryManager.h"
#include "progression/Prices.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr float kFirstCardDelay = 0.5f;  // s
constexpr float kCardDelay = 0.3f;       // s
constexpr float kCardScale = 0.95f;
constexpr int kCardsInLine = 7;  // more of them are drawn smaller, fewer larger
constexpr float kLargestScale = 1.6f;

}  // namespace

void PopupCongratulation::ShowListReward(const std::optional<std::vector<InforReward>>& list,
                                         std::function<void()> actionClose, bool isDouble) {
  object().Switch(false);
  isActive = false;
  // Without a list the popup just stays off, and the former `OnClosed` is neither called nor
  // replaced. An empty list still opens it.
  if (!list) return;
  // Makes the callback of a video that was started for an earlier list out of date.
  ++showing_;
  rewards_ = *list;
  isDoubleReward = isDouble;
  OnClosed = std::move(actionClose);
  Show();
  listRewards->DestroyAll();
  StartRoutine(Reveal(false));
}

void PopupCongratulation::WhenSwitchedOff() {
  // The popup may go off in the middle of `Reveal`, before that has given input back.
  PopupManager::isblockInput = false;
  if (isActive) world().Get<Fingers>().AwaitPause();
}

// Those that are new stay hidden.
void PopupCongratulation::MakeCards(int count) {
  const size_t shown = listRewards->listObjs.size();
  listRewards->CreateObj(count);
  for (size_t i = shown; i < listRewards->listObjs.size(); ++i)
    listRewards->listObjs[i]->Switch(false);
  // Up to 7 cards take one line, up to 21 two, and more take three.
  const int lines = count <= kCardsInLine ? 1 : count <= 3 * kCardsInLine ? 2 : 3;
  // Rounded up, so that the last card still has a place: 10 cards in 2 lines need 5 columns. At
  // least 1, as the scale divides by it.
  const int columns = std::max((count + lines - 1) / lines, 1);
  // 3 cards would be scaled by 7/3 but stop at 1.6; 24 cards stand in 3 lines of 8 and shrink to
  // 0.875. More than one line is never enlarged.
  const float scale =
      std::min(lines == 1 ? kLargestScale : 1, static_cast<float>(kCardsInLine) / columns);
  listRewards->object().Find<Grid>()->columns = columns;
  listRewards->object().SetLocalScale({scale, scale});
}

Routine PopupCongratulation::Reveal(bool isBonus) {
  const int count = static_cast<int>(rewards_.size());
  // Bonus cards go behind those already shown: with 4 rewards, the second run makes 8 cards and
  // reveals 4 to 7.
  const int first = isBonus ? count : 0;
  MakeCards(first + count);
  for (const auto& control : {objDoubleReward, objSkip, objTapScreenToSkip}) control->Switch(false);
  // Only the first run blocks input; it must be given back below before the popup waits for a tap.
  PopupManager::isblockInput = !isBonus;
  co_await Seconds(kFirstCardDelay);
  for (int i = 0; i < count; ++i) {
    if (AudioClick::Instance()) AudioClick::Instance()->OnBumb();
    ShowCard(*listRewards->listObjs[first + i]->Find<CardReward>(), rewards_[i], isBonus);
    co_await Seconds(kCardDelay);
  }
  PopupManager::isblockInput = false;
  if (isDoubleReward) {
    co_await OfferVideo();
  } else {
    objTapScreenToSkip->Switch(true);
  }
}

void PopupCongratulation::ShowCard(CardReward& card, const InforReward& reward,
                                   bool isBonus) const {
  const PopupManager& popups = *PopupManager::Instance();
  card.object().SetLocalScale({kCardScale, kCardScale});
  card.object().Switch(true);
  popups.FillCard(card, reward.item, reward.amount);
  card.txt_Note->text = UpperCase(GetText(Localization0::Bonus));
  card.txt_Note->object().Switch(isBonus);
  const bool isForVips = !isBonus && reward.vipLevel >= 0;
  card.img_Vip->object().Switch(isForVips);
  // Level 0 takes the sprite at 1. A negative level means no badge and never gets here.
  if (isForVips) card.img_Vip->sprite = popups.spriteVip.at(reward.vipLevel + 1);
  for (const auto& tween :
       {card.twn_AlphaAll, card.twn_ScaleAll, card.twn_AlphaGlow, card.twn_ScaleGlow})
    tween->PlayFromStart();
}

Routine PopupCongratulation::OfferVideo() {
  objSkip->Switch(true);
  imgBGVideo->color = colorNotReady;
  txtobjVideoLoading->object().Switch(true);
  world().Get<Fingers>().AwaitPause();
  co_await HideUntilPause(0, objDoubleReward);  // a tap that was to go on starts no video
  while (!AdiveryManager::HasVideo(AdiveryManager::REWARDED_DOUBLE_REWARD)) co_await NextFrame();
  imgBGVideo->color = colorReady;
  txtobjVideoLoading->object().Switch(false);
}

void PopupCongratulation::OnDoubleReward() {
  if (!isDoubleReward) return;
  objDoubleReward->Switch(false);
  // The rewards are captured by value, since the popup may hold another list, or be gone, when the
  // video ends.
  AdiveryManager::ShowVideo(
      &AdiveryManager::ShowRewardedDoubleCongratulation,
      [self = Ref(*this), rewards = rewards_, showing = showing_](bool isWatched) {
        // Granted before the popup is checked, so a watched video pays out even if the window has
        // closed meanwhile.
        if (isWatched)
          for (const InforReward& reward : rewards)
            PopupManager::SaveReward(reward.item, reward.amount,
                                     "DoubleReward_PopupCongratulation");
        // What follows concerns only the window, and only while it still shows the list that the
        // video was for.
        if (!self || !self->isActive || self->showing_ != showing) return;
        if (isWatched) {
          self->DoubleReward();
        } else {
          // A video that was not watched to its reward may be tried again.
          self->objDoubleReward->Switch(true);
        }
      });
}

void PopupCongratulation::DoubleReward() {
  // Cleared before the second run, which therefore ends with the tap to go on and offers no
  // further video.
  isDoubleReward = false;
  StartRoutine(Reveal(true));
}

}  // namespace game
