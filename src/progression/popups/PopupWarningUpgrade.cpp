#include "progression/popups/PopupWarningUpgrade.h"

#include "progression/popups/PopupManager.h"

namespace game {

void PopupWarningUpgrade::UpgradeChar() {}
void PopupWarningUpgrade::UpgradeWeapon() {}

void PopupWarningUpgrade::BtnCancel() {
  PopupManager::Click();
  if (OnNext) OnNext();
  object().Switch(false);
  isActive = false;
}

}  // namespace game
