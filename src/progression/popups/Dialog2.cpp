/*
 * Shows one button or two by `typeDialog` and passes the answer to `isOK`.
 */
#include "progression/popups/Dialog2.h"

namespace game {

void Dialog2::Show() {
  PopupBase::Show();
  groupButton1->Switch(typeDialog == kMessage);
  groupButton2->Switch(typeDialog != kMessage);
}

void Dialog2::Answer(bool isYes) {
  // Emptied before closing, so a second answer calls nothing and the callback may set a new
  // `isOK`.
  const auto answered = std::exchange(isOK, nullptr);
  PopupBase::OnClose();
  if (answered) answered(isYes);
}

}  // namespace game
