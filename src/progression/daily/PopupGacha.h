#pragma once

#include "progression/popups/PopupBase.h"

namespace game {

// Where crates are opened, as the popup manager knows it.
class PopupGacha : public PopupBase {
 public:
  virtual bool IsInforBoxShown() const = 0;
  virtual void DisableInforBox() = 0;
};

}  // namespace game
