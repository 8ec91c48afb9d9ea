#pragma once

#include "progression/quests/AchievementManager.h"
#include "progression/quests/DailyQuestManager.h"

namespace game {

// For the hooks of quests and achievements: in a play scene, they tell of what is completed.
void ToastQuest(bool isCompleted, const DailyQuestManager::InforQuest& quest);
void ToastAchievement(bool isCompleted, const AchievementManager::InforQuest& tier);

}  // namespace game
