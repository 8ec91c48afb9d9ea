#pragma once

#include "progression/popups/PopupBase.h"

namespace game {

// Advises a player who is too weak to upgrade his soldier or his weapons first.
class PopupWarningUpgrade : public PopupBase {
 public:
  std::function<void()> OnNext, OnUpgrade;

  void UpgradeChar();
  void UpgradeWeapon();
  void BtnCancel();

  BOOST_DESCRIBE_CLASS(PopupWarningUpgrade, (PopupBase), (UpgradeChar, UpgradeWeapon, BtnCancel),
                       (), ())
};

}  // namespace game
