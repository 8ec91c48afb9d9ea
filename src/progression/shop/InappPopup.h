#pragma once

#include "progression/popups/PopupBase.h"

namespace game {

enum class INAPP_TYPE : int { MS, COINS, PACKS };
BOOST_DESCRIBE_ENUM(INAPP_TYPE, MS, COINS, PACKS)

// The shop for gems, gold and packs, as the popup manager knows it.
class InappPopup : public PopupBase {
 public:
  virtual void OnShow(INAPP_TYPE type, std::function<void(bool)> isClosed) = 0;
  virtual void ShowCoin() = 0;
  virtual void CheckVipLevel() = 0;  // of its VIP bar
};

}  // namespace game
