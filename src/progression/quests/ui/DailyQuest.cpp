/*
 * Shows one row for each daily quest slot and pays out finished quests. A press on a row's claim
 * button leads to GetReward, which closes the quest, saves the reward, shows it and sorts the rows
 * again. Slots index both the rows and the manager's quests, so the two must stay in step.
 */
#include "progression/quests/ui/DailyQuest.h"

#include "engine/data/SceneFiles.h"
#include "menus/shell/MenuManager.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/quests/DailyQuestProfile.h"
#include "progression/quests/ui/QuestRow.h"
#include "progression/rewards/InforItem.h"
#include "progression/rewards/VipData.h"
#include "progression/rewards/VipManager.h"

namespace game {
namespace {

DailyQuestManager& Quests() { return DailyQuestManager::Instance(); }

}  // namespace

void DailyQuest::Show(std::function<void()> callback) {
  callback_ = std::move(callback);
  obj_ListDailyQuest->Switch(true);
  obj_ActiveDailyQuest->Switch(true);
  HideInfor();
  for (int slot = 0; slot < DailyQuestManager::maxQuest; ++slot) {
    if (slot == std::ssize(Mission))
      Mission.push_back(CreateFromTemplate("Popup/Quests/Quest", rows)->Find<QuestRow>());
    QuestRow& row = *Mission[slot];
    row.object().name = Text("Quest", slot);
    // Set at each showing; the slot is captured by value, so each button keeps its own.
    row.claimPressed = [this, slot] { GetReward(slot); };
    row.Show(Quests().InforOf(slot), Quests().GetTotal(slot), Quests().DailyQuests[slot].IDPopup);
    row.SetState(Quests().Profile(slot).State);
  }
  // Fills in the timer at once instead of leaving old text until the next update.
  EachFrame();
  OnSorting();
}

void DailyQuest::Hide() {
  obj_ListDailyQuest->Switch(false);
  obj_ActiveDailyQuest->Switch(false);
}

void DailyQuest::EachFrame() { txtTimer->text = Text(TimeLeftToday(), ' '); }

void DailyQuest::GetReward(int slot) {
  RangedProfileData& state = Quests().Profile(slot).State;
  // Unfinished quests and those already claimed stop here, so a repeated press pays nothing.
  if (state != DailyQuestProfile::DONE) return;
  PopupManager::Click();
  // Closed before anything is paid, so that the check above already holds if the claim comes in
  // again.
  state.setValue(DailyQuestProfile::COMPLETED);
  Mission.at(slot)->SetState(state);

  const DailyQuestManager::InforQuest quest = Quests().InforOf(slot);
  InforReward line{quest.item, quest.amount};
  // Doubled before both saving and showing, so the popup names what is really paid.
  if (VipManager::Benefits().isX2RewardDailyQuest) line = VipManager::Doubled(line);
  PopupManager::SaveReward(line.item, line.amount, Text("DailyQuest_", slot));
  PopupManager::Instance()->ShowCongratulation(std::vector{line}, true, callback_);
  RefreshTopBar();
  OnSorting();
  MenuManager::Instance()->tutorial->Advance(TutorialUIManager::Tut_RewardQuest, 2);
}

void DailyQuest::OnSorting() {
  for (int slot = 0; slot < std::ssize(Mission); ++slot) {
    const int state = Quests().Profile(slot).State;
    // Going up through the slots, claimed rows keep their order at the bottom, while finished ones
    // end up reversed on top: with 0 and 2 done, 2 comes first.
    if (state == DailyQuestProfile::COMPLETED) Mission[slot]->object().PutLast();
    if (state == DailyQuestProfile::DONE) Mission[slot]->object().PutFirst();
  }
}

void DailyQuest::ShowInforExp(int slot) {
  // Moves the tip down 155 for each slot: slot 0 is at 49, slot 2 at -261.
  inforItem->Show(279, 49 - 155 * static_cast<float>(slot), GetText(Localization0::Rank_Exp_Tip));
}

void DailyQuest::HideInfor() { inforItem->Hide(); }

}  // namespace game
