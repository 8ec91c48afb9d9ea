/*
 * Fills the achievement list and keeps it sorted, with claimable rows on top and cleared ones at
 * the bottom. Rows are made once and reused, and each gets callbacks that sort the list again
 * after a change.
 */
#include "progression/quests/ui/AchievementUI.h"

#include <ranges>

#include "core/data/DataLoader.h"
#include "engine/data/SceneFiles.h"
#include "progression/quests/AchievementData.h"
#include "progression/quests/AchievementManager.h"
#include "progression/quests/AchievementProfile.h"
#include "progression/quests/ui/ElementAchievement.h"

namespace game {

void AchievementUI::Show(const std::function<void(bool)>& callback,
                         const std::function<void(bool)>& callbackRank) {
  obj_ListAchievement->Switch(true);
  obj_ActiveAchievement->Switch(true);
  AchievementManager::MissionWeaponShop();
  const auto thenResort = [this](const std::function<void(bool)>& told) {
    // Copies the callback, because the row keeps this lambda after Show has returned. The caller
    // is told first, then the list is refreshed.
    return [this, told](bool hasChanged) {
      told(hasChanged);
      if (hasChanged) Resort();
    };
  };
  for (int id = 0; id < std::ssize(DataLoader::achievement); ++id) {
    // Adds a row only where one is missing, so a row's position in elements stays equal to its
    // achievement's id.
    if (id == std::ssize(elements))
      elements.push_back(
          CreateFromTemplate("Popup/Quests/Achievement", rows)->Find<ElementAchievement>());
    AchievementManager::CheckAchievement(id);
    elements[id]->object().name = Text("Achievement", id);
    elements[id]->Show(id, thenResort(callback), thenResort(callbackRank));
  }
  Resort();
}

void AchievementUI::Hide() {
  obj_ListAchievement->Switch(false);
  obj_ActiveAchievement->Switch(false);
}

void AchievementUI::Resort() {
  const auto stateOf = [](const Ref<ElementAchievement>& row) {
    return DataLoader::achievement[row->index].profile->Current().State.Data();
  };
  for (const Ref<ElementAchievement>& row : elements) row->Refresh();
  // Each row goes above the one before: if 1 and 4 are done, 4 ends up on top.
  for (const Ref<ElementAchievement>& row : elements)
    if (stateOf(row) == AchievementProfile::DONE) row->object().PutFirst();
  for (const Ref<ElementAchievement>& row : elements | std::views::reverse)
    if (stateOf(row) == AchievementProfile::CLEAR) row->object().PutLast();
}

}  // namespace game
