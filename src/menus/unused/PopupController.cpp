/*
 * Drops the settings popup in from above, and hides it together with its own object.
 */
#include "menus/unused/PopupController.h"

#include "menus/settings/PopupSetting.h"

namespace game {
namespace {

constexpr Vec2 kAbove{0, 600};     // interface units
constexpr float kDropTime = 0.5f;  // s

}  // namespace

void PopupController::Show() {
  object().Switch(true);
  popupSetting->object().Switch(true);
  // Set at each showing, so the drop starts from above wherever the popup was left.
  popupSetting->SetAnchoredPosition(kAbove);
  popupSetting->MoveTo({}, kDropTime).With(Ease::ExponentialIn);
}

void PopupController::Hide() {
  // An open inner panel is closed first; the popup itself then needs another Hide.
  if (settingControl->isActive()) return settingControl->Hide();
  popupSetting->SetAnchoredPosition(kAbove);
  popupSetting->object().Switch(false);
  object().Switch(false);
}

void PopupController::OnLogoutFB() {
  PopupSetting::AskToLogOut([button = objLogOut] { button->Switch(false); });
}

}  // namespace game
