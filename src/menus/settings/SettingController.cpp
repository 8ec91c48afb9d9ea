/*
 * Flips the stored music and sound settings and keeps a small panel's marks in step with them. The
 * static switches need no panel, so other menus can call them; the click handlers add the refresh
 * of the marks, which are lit while a setting is off.
 */
#include "menus/settings/SettingController.h"

#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "fx/AudioController.h"
#include "menus/shell/MenuManager.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr float kLowScreen = 1.7f;    // width by height, below which the panel must shrink
constexpr float kSmallPanel = 0.75f;  // scale

}  // namespace

void SettingController::SwitchMusic() {
  PopupManager::Click();
  BoolProfileData& isOn = ProfileManager::settingProfile->IsMusic;
  isOn.setValue(!isOn);
  // The reference leads to the profile's own entry, so this test already sees the flipped value.
  if (!isOn) return AudioController::Instance().StopMusic();
  AudioController::Instance().PlayMusic(MenuManager::Instance()->bgMenu);
}

void SettingController::SwitchSound() {
  PopupManager::Click();
  BoolProfileData& isOn = ProfileManager::settingProfile->IsSound;
  isOn.setValue(!isOn);
}

void SettingController::OnClickMusic() {
  SwitchMusic();
  ShowMarks();
}

void SettingController::OnClickSound() {
  SwitchSound();
  ShowMarks();
}

void SettingController::WhenSwitchedOn() {
  const Vec2 screen = world().services.device->ScreenSize();
  // A screen of 1600 by 1000 has the ratio 1.6 and shrinks the panel to 0.75; 1920 by 1080, about
  // 1.78, keeps full size.
  const float scale = screen.x < screen.y * kLowScreen ? kSmallPanel : 1;
  object().SetLocalScale({scale, scale});
  ShowMarks();
}

void SettingController::ShowMarks() {
  MusicOff->Switch(!ProfileManager::settingProfile->IsMusic);
  SoundOff->Switch(!ProfileManager::settingProfile->IsSound);
}

}  // namespace game
