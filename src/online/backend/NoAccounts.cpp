/*
 * Tells the player in a message dialog that there are no accounts, with no callback for when it is
 * closed.
 */
#include "online/backend/NoAccounts.h"

#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"

namespace game {

void NoAccounts::Tell() {
  PopupManager::Instance()->ShowDialog(nullptr, Dialog2::kMessage,
                                       GetText(Localization0::No_Accounts),
                                       GetText(Localization0::Login));
}

}  // namespace game
