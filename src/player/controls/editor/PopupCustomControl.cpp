/*
 * Opens the page of one layout and remembers its index, which Off and ResetControl use later.
 */
#include "player/controls/editor/PopupCustomControl.h"

namespace game::CustomControl {

void PopupCustomControl::Show(int idControl, std::function<void()> callback) {
  idControl_ = idControl;
  callback_ = std::move(callback);
  for (const TextLocalization& text : listTextLocalization) text.Show();
  object().Switch(true);
  controlCustoms.at(idControl)->Show();
}

void PopupCustomControl::Off() {
  // The page must save before the popup is destroyed; the callback comes last.
  controlCustoms.at(idControl_)->Off();
  object().Destroy();
  if (callback_) callback_();
}

}  // namespace game::CustomControl
