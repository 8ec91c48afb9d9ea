#include "progression/quests/QuestListener.h"

#include "bosses/frame/BossFrame.h"
#include "enemies/KillCredit.h"
#include "progression/quests/QuestToasts.h"

namespace game {

void QuestListener::AtCreation() {
  killCounted.Add(this, [](const Kill& kill) {
    DailyQuestManager::Instance().MissionEnemy(kill.enemyKind, kill.weaponGroup, kill.weaponType,
                                               ToastQuest);
    AchievementManager::MissionEnemy(kill.enemyKind, kill.weaponGroup, kill.weaponType,
                                     ToastAchievement);
  });
  bossBeaten.Add(this, [](const BossQuest& boss) {
    DailyQuestManager::Instance().MissionBoss(boss.map, boss.id, ToastQuest);
  });
}

}  // namespace game
