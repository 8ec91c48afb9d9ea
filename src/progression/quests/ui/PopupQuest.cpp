/*
 * Opens the quest window on one of its two tabs and keeps the tab's content, the rank panel and
 * the alert badges in step. Open stores the close callback, shows the window and hands over to
 * ShowTab, which swaps the panels and gives them a callback that leads back to Refresh.
 */
#include "progression/quests/ui/PopupQuest.h"

#include "menus/shell/MenuManager.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/quests/AchievementManager.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/quests/ui/AchievementUI.h"
#include "progression/quests/ui/DailyQuest.h"
#include "progression/rewards/RankUI.h"
#include "rtl_text/Localization.h"

namespace game {

void PopupQuest::Open(Tab tab, std::function<void(bool)> closed) {
  callback2 = std::move(closed);
  // The base class version is called by name: the override of Show in this class leads back to
  // Open and would recurse without end.
  WidePopup::Show();
  ShowTab(tab);
  // The tutorial step belongs to the daily tab, so opening the achievements leaves a running
  // tutorial where it is.
  if (tab != Daily || !TutorialUIManager::IsRunning(TutorialUIManager::Tut_RewardQuest)) return;
  TutorialUIManager& tutorial = *MenuManager::Instance()->tutorial;
  tutorial.LoadRewardQuest();
  tutorial.Advance(TutorialUIManager::Tut_RewardQuest, 1);
}

void PopupQuest::ShowTab(int tab) {
  // One lambda serves the callbacks of both panels, whatever arguments they pass. It holds a Ref
  // and tests it, because a panel may call back after this popup is gone.
  const auto refresh = [self = Ref(*this)](auto...) {
    if (self) self->Refresh();
  };
  txtTitle->text =
      GetText(tab == Daily ? Localization0::Daily_Quests : Localization0::Achievements);
  if (tab == Daily) {
    achievementUI->Hide();
    dailyQuest->Show(refresh);
  } else {
    dailyQuest->Hide();
    achievementUI->Show(refresh, refresh);
  }
  Refresh();
}

void PopupQuest::Refresh() {
  RefreshTopBar();
  rankUI->ShowInfor();
  ShowThongBao();
}

void PopupQuest::ShowThongBao() {
  objAlertAchieventment->Switch(AchievementManager::hasCompleted());
  // CheckDailyQuest answers -1 when there is nothing to point out, so 0 also lights the badge.
  objAlertDailyQuest->Switch(DailyQuestManager::Instance().CheckDailyQuest() != -1);
}

void PopupQuest::OnClose() {
  // isActive is tested before the base class closes the window, so closing a popup that is not
  // open does not run the callback.
  if (isActive && callback2) callback2(true);
  WidePopup::OnClose();
}

}  // namespace game
