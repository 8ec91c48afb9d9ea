/*
 * Hands kills to both daily quests and achievements, and beaten bosses to daily quests only.
 * Saving is put off during play: a flag notes that counts may have changed, and the first update
 * out of play, a pause or quitting writes them.
 */
#include "progression/quests/QuestListener.h"

#include <utility>

#include "bosses/frame/BossFrame.h"
#include "enemies/KillCredit.h"
#include "engine/World.h"
#include "gameplay/GameState.h"
#include "progression/quests/QuestToasts.h"

namespace game {

void QuestListener::AtCreation() {
  killCounted.Add(this, [this](const Kill& kill) {
    mayHaveCounted_ = true;
    DailyQuestManager::Instance().MissionEnemy(kill.enemyKind, kill.weaponGroup, kill.weaponType,
                                               ToastQuest);
    AchievementManager::MissionEnemy(kill.enemyKind, kill.weaponGroup, kill.weaponType,
                                     ToastAchievement);
  });
  bossBeaten.Add(this, [](const BossQuest& boss) {
    DailyQuestManager::Instance().MissionBoss(boss.map, boss.id, ToastQuest);
  });
}

void QuestListener::AfterUpdates() {
  if (IsGameRunning() && !world().isPlayHeld) {
    mayHaveCounted_ = true;
  } else {
    Save();
  }
}

void QuestListener::Save() {
  // Clears the flag while reading it, so idle frames after play do not save again.
  if (!std::exchange(mayHaveCounted_, false)) return;
  DailyQuestManager::Instance().SaveProgress();
  AchievementManager::SaveProgress();
}

}  // namespace game
