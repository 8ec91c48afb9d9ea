/*
 * Opens and closes a window by switching its object, and writes its texts anew at each opening.
 */
#include "progression/popups/PopupBase.h"

#include "progression/popups/PopupManager.h"

namespace game {

void PopupBase::Show() {
  PopupManager::Click();
  Localization();
  object().Switch(true);
  isActive = true;
}

void PopupBase::OnClose() {
  PopupManager::Click();
  if (!isSkipDisActive) object().Switch(false);
  isActive = false;
  // Called through a copy, since the callback may replace `OnClosed` while it runs.
  if (const auto closed = OnClosed) closed();
}

void PopupBase::Localization() const {
  for (const TextLocalization& text : listTextLocalization) text.Show();
}

}  // namespace game
