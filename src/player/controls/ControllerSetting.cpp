/*
 * Drives the panel in which a control layout is chosen. Switching the object on sizes the table,
 * fills the texts and ticks the stored layout; SetControl then stores a new choice at once,
 * without a confirming step. The ways of closing end in the callback given to Show.
 */
#include "player/controls/ControllerSetting.h"

#include <utility>

#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/World.h"
#include "engine/motion/Tween.h"
#include "fx/AudioClick.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr float kLowScreen = 1.7f;    // width by height, below which the table must shrink
constexpr float kSmallTable = 0.75f;  // scale
constexpr float kShrinkTime = 1;      // s

}  // namespace

void ControllerSetting::Show(std::function<void()> onBack) {
  OnBack_ = std::move(onBack);
  OnShow();
}

void ControllerSetting::OnShow() { object().Switch(true); }

void ControllerSetting::WhenSwitchedOn() {
  const Vec2 screen = world().services.device->ScreenSize();
  // A screen of 1920 by 1080 gives 1836, which is not above 1920, so the scale stays 1. One of
  // 1024 by 768 gives about 1306, above 1024, and the table shrinks to 0.75.
  const float scale = screen.y * kLowScreen > screen.x ? kSmallTable : 1;
  tableObj->SetLocalScale({scale, scale});
  for (const TextLocalization& text : listTextLocalization) text.Show();
  Tick(ProfileManager::settingProfile->TypeControl);
}

void ControllerSetting::SetControl(int idControl) {
  AudioClick::Instance()->OnClick();
  ProfileManager::settingProfile->TypeControl.setValue(idControl);
  Tick(idControl);
}

void ControllerSetting::OnCustom(int idControl) {
  tableObj->Switch(false);
  // The callback holds the table and not this component, and tests it first, as it may be gone
  // when the popup closes.
  PopupManager::Instance()->ShowPopupCustomControl(idControl, [table = tableObj] {
    if (table) table->Switch(true);
  });
}

void ControllerSetting::Tick(int idControl) {
  for (size_t i = 0; i < imgTick.size(); ++i) imgTick[i]->Switch(static_cast<int>(i) == idControl);
}

void ControllerSetting::Back() {
  object().Switch(false);
  if (OnBack_) OnBack_();
}

void ControllerSetting::Hide() {
  AudioClick::Instance()->OnClick();
  Back();
}

void ControllerSetting::Hide2(Vec2 position) {
  AudioClick::Instance()->OnClick();
  Tween::Scale(object(), {}, kShrinkTime);
  // The object must stay on until the move ends, while the callback below runs at once.
  Tween::Move(object(), position, kShrinkTime).Then([this] { object().Switch(false); });
  if (OnBack_) OnBack_();
}

}  // namespace game
