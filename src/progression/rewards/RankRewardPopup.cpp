/*
 * Tells of new ranks one after another. Tell queues them, and ShowNext takes the front one when
 * nothing is shown and the popup is not held. Closing one, or lifting the hold, brings up the
 * next.
 */
#include "progression/rewards/RankRewardPopup.h"

#include "engine/ui/Fingers.h"
#include "fx/SoundSettings.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/RankCards.h"

namespace game {

void RankRewardPopup::Tell(const RankInfor& rank, std::function<void(bool)> closed) {
  waiting_.emplace_back(rank, std::move(closed));
  ShowNext();
}

void RankRewardPopup::SetHeld(bool isHeld) {
  isHeld_ = isHeld;
  ShowNext();
}

void RankRewardPopup::ShowNext() {
  if (isHeld_ || isActive || waiting_.empty()) return;
  // Show takes no arguments and reads infor, so the entry is moved into the members before it is
  // popped and shown.
  std::tie(infor, onClosed) = std::move(waiting_.front());
  waiting_.pop_front();
  Show();
}

void RankRewardPopup::Show() {
  PopupBase::Show();
  if (IsSoundOn()) mAudio->Play();
  imgIconRank->sprite = PopupManager::Instance()->sprite_RankAccount.at(infor.Level);
  txtName->text = GetText(infor.IdName);
  ShowRankCards(infor, cardRewardItems);
}

void RankRewardPopup::OnClose() {
  // Taken out of the member first, because the callback may lead to another rank being shown,
  // which overwrites onClosed.
  const auto closed = std::exchange(onClosed, nullptr);
  PopupBase::OnClose();
  world().Get<Fingers>().AwaitPause();
  if (closed) closed(true);
  ShowNext();
}

}  // namespace game
