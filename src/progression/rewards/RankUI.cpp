/*
 * Fills the rank panel from the saved experience: icons, name, progress and the rewards of the
 * next rank. ShowInfor can be called again whenever the experience may have changed.
 */
#include "progression/rewards/RankUI.h"

#include "engine/Utf8.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/RankInfor.h"
#include "progression/rewards/RankManager.h"

namespace game {

void RankUI::ShowInfor() {
  object().Switch(true);
  const RankInfor& current = RankManager::GetRankCurrentByExp(RankManager::GetTotalExp());
  // At the top rank this is the current one again, so both icons match and the cards show that
  // rank's own rewards.
  const RankInfor& next = RankManager::GetRankInfoByLevel(current.Level + 1);
  ShowReward(next);
  const PopupManager::Sprites& icons = PopupManager::Instance()->sprite_RankAccount;
  imgIconMain->sprite = imgIconCurrent->sprite = icons.at(current.Level);
  imgIconNext->sprite = icons.at(next.Level);
  txtName->text = UpperCase(GetText(current.IdName));
  txtExpCurrent->text = RankManager::ExpCurrent();
  progress->value = RankManager::ExpCurrent01();
}

}  // namespace game
