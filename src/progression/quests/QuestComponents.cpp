/*
 * Registers the quest listener and the component types of the quest screens with the engine's
 * Catalogue, all in one call that has to name each type explicitly.
 */
#include "progression/quests/QuestComponents.h"

#include "engine/data/Catalogue.h"
#include "progression/quests/QuestListener.h"
#include "progression/quests/ui/AchievementUI.h"
#include "progression/quests/ui/DailyQuest.h"
#include "progression/quests/ui/ElementAchievement.h"
#include "progression/quests/ui/PopupQuest.h"
#include "progression/quests/ui/QuestRow.h"
#include "progression/rewards/InforItem.h"
#include "progression/rewards/RankUI.h"

namespace game {

void AddQuestComponents() {
  Catalogue::Add<AchievementUI, DailyQuest, ElementAchievement, PopupQuest, QuestListener,
                 QuestRow>();
}

}  // namespace game
