/*
 * Fills a profile panel with the count of completed achievements and the icons of the latest ones,
 * and opens the quest popup with the callback that Show has stored.
 */
#include "menus/profile/AchievementProfile.h"

#include "menus/shell/MenuManager.h"
#include "progression/quests/AchievementManager.h"
#include "progression/quests/ui/PopupQuest.h"

namespace game::Profile::UI {

void AchievementProfile::Show(Ref<SceneObject> root, std::function<void(bool)> callback) {
  this->root = std::move(root);
  this->callback = std::move(callback);
  txtCompleted->text = AchievementManager::AchievementCompleted();
  const std::deque<std::string> icons = AchievementManager::GetLastAchievement();
  for (size_t i = 0; i < imgLastAchievement.size(); ++i) {
    // With two icons, the first two images are on and the rest off, and icons is not read past its
    // end.
    imgLastAchievement[i]->Switch(i < icons.size());
    if (i < icons.size()) imgLastAchievement[i]->sprite = world().resources.Load<Sprite>(icons[i]);
  }
}

void AchievementProfile::ShowAchievement() {
  MenuManager& menu = *MenuManager::Instance();
  menu.Need(menu.popupQuest).ShowAchievement(callback);
}

}  // namespace game::Profile::UI
