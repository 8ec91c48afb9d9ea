#pragma once

#include "progression/popups/PopupBase.h"

namespace game {

// What each VIP level brings, as the popup manager knows it.
class VipPopup : public PopupBase {
 public:
  std::function<void(bool)> isClosed;
  bool isInapp = false;  // it was opened from the shop
};

}  // namespace game
