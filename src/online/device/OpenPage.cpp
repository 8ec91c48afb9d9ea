/*
 * Hands an address to the device and shows a warning popup if that fails.
 */
#include "online/device/OpenPage.h"

#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"

namespace game {

void OpenPage(const std::string& address) {
  // An empty address never reaches the device.
  if (!address.empty() && World::Current().services.device->OpenLink(address)) return;
  PopupManager::Instance()->ShowDialog(nullptr, Dialog2::kMessage, GetText(Localization0::No_Link),
                                       GetText(Localization0::Warning));
}

}  // namespace game
