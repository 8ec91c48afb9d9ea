/*
 * Turns completed quests and achievement tiers into notices on screen; mere progress, and calls
 * made while there is no UIShowInforManager, are dropped without a word.
 */
#include "progression/quests/QuestToasts.h"

#include "gameplay/UIShowInforManager.h"

namespace game {

void ToastQuest(bool isCompleted, const DailyQuestManager::InforQuest& quest) {
  if (isCompleted && UIShowInforManager::Instance())
    UIShowInforManager::Instance()->OnShowDailyQuest(quest.Desc(), quest.item, quest.amount);
}

void ToastAchievement(bool isCompleted, const AchievementManager::InforQuest& tier) {
  if (isCompleted && UIShowInforManager::Instance())
    UIShowInforManager::Instance()->OnShowAchievement(tier.Desc(), tier.pathIcon);
}

}  // namespace game
