/*
 * Shows the power that is needed and lets the player go to an upgrade form or carry on. The caller
 * sets powerNeeded before Show, which hands it to the gauge.
 */
#include "progression/popups/PopupWarningUpgrade.h"

#include "menus/cards/PowerGauge.h"
#include "menus/shell/FormBase.h"
#include "menus/shell/MenuManager.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

void Upgrade(const PopupWarningUpgrade& popup, FormUI form) {
  PopupManager::Click();
  // Runs before the form changes, while formCurrent is still the one that the player leaves.
  if (popup.OnUpgrade) popup.OnUpgrade();
  MenuManager& menu = *MenuManager::Instance();
  menu.ChangeForm(form, menu.formCurrent->idForm);
}

}  // namespace

void PopupWarningUpgrade::Show() {
  PopupBase::Show();
  power->Show(powerNeeded);
}

void PopupWarningUpgrade::UpgradeChar() { Upgrade(*this, FormUI::UICharacter); }
void PopupWarningUpgrade::UpgradeWeapon() { Upgrade(*this, FormUI::UIWeapon); }

void PopupWarningUpgrade::BtnCancel() {
  PopupManager::Click();
  if (OnNext) OnNext();
  // Closes by hand, after OnNext and without going through OnClose.
  object().Switch(false);
  isActive = false;
}

}  // namespace game
