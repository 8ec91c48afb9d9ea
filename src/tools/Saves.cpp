/*
 * Changes saved progress directly instead of through play: tutorial marks, items and won levels.
 * MakeRich and WinLevels both call CatchUp before they touch the profile.
 */
#include "tools/Saves.h"

#include "core/Bootstrap.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/data/SceneFiles.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/tutorial/TutorialUI.h"
#include "progression/popups/PopupManager.h"

namespace game {

void SetTutorialsDone(World& world, bool areDone) {
  // The preference keys are stored in the tutorials themselves, so the template is created just to
  // read them and then destroyed.
  const Ref<SceneObject> tutorials = CreateFromTemplate("Menus/Tutorials");
  for (const Ref<TutorialUI>& tutorial : tutorials->FindAllInChildren<TutorialUI>())
    world.preferences.Set(tutorial->keyPlayerPrefs, areDone ? 1 : 0);
  tutorials->Destroy();
}

void MakeRich() {
  Bootstrap::CatchUp();
  PopupManager::SaveReward(Item::Gold, 500'000);
  PopupManager::SaveReward(Item::Gem, 20'000);
  for (int number = 0; number < kItemCount; ++number) {
    const std::string_view name = NameOf(Item{number});
    if (name.ends_with("_Fragment")) PopupManager::SaveReward(Item{number}, 300);
    if (name.starts_with("Booster_")) PopupManager::SaveReward(Item{number}, 3);
  }
}

void WinLevels(int count, int stars) {
  Bootstrap::CatchUp();
  DataLoader::LoadDataCampaign();
  auto& levels = ProfileManager::_CampaignProfile->MapsProfile;
  // WinLevels(3, 2) gives levels 0 to 2 two stars and two completed missions each, and unlocks
  // levels 1 to 3 if there are that many. A count beyond the last level makes at() throw.
  for (int level = 0; level < count; ++level) {
    levels.at(level).SetStar(0, stars);
    if (level + 1 < std::ssize(levels)) levels[level + 1].SetUnlocked(0, true);
    auto& missions = DataLoader::missionDataRoot_Normal[level].missionDataLevel.missionData;
    for (int star = 0; star < stars; ++star) missions.at(star).SetCompleted(true);
  }
}

}  // namespace game
