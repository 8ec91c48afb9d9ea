/*
 * Shows a menu form under the shared top bar, whose title and variant it sets from the form's own
 * fields, and runs the callbacks for closing at most once.
 */
#include "menus/shell/FormBase.h"

#include <utility>

#include "engine/Utf8.h"
#include "fx/AudioClick.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/TopBar.h"
#include "rtl_text/Localization.h"

namespace game {

void FormBase::Show() {
  AudioClick::Instance()->OnClick();
  // Callbacks from an earlier showing are dropped here, so whoever wants one must set it after
  // `Show`.
  OnTabClosed = nullptr;
  OnClosed = nullptr;
  Localization();

  MenuManager& menu = *MenuManager::Instance();
  menu.topUI->ShowVariant(idForm == FormUI::Menu);
  menu.txt_NameForm->text =
      keyNameForm == Localization0::None ? nameForm : UpperCase(GetText(keyNameForm));
  menu.topUI->Show();
  menu.topUI->ShowCoin();
  object().Switch(true);
}

void FormBase::OnTabClose() {
  // The member is emptied before the call, so a callback may set a new one without losing it.
  if (const auto callback = std::exchange(OnTabClosed, nullptr)) callback();
}

void FormBase::OnClose() {
  if (const auto callback = std::exchange(OnClosed, nullptr)) callback();
}

void FormBase::Localization() {
  for (const TextLocalization& text : listTextLocalization) text.Show();
}

}  // namespace game
