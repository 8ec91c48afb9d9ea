/*
 * Reads the two sound switches from the loaded profile, and answers true while the profile pointer
 * is null.
 */
#include "fx/SoundSettings.h"

#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"

namespace game {

bool IsSoundOn() {
  return !ProfileManager::settingProfile || ProfileManager::settingProfile->IsSound;
}

bool IsMusicOn() {
  return !ProfileManager::settingProfile || ProfileManager::settingProfile->IsMusic;
}

}  // namespace game
