#pragma once

#include "progression/popups/PopupBase.h"

namespace game {

class PowerGauge;

// Advises a player who is too weak to upgrade his soldier or his weapons first.
class PopupWarningUpgrade : public PopupBase {
 public:
  Ref<PowerGauge> power;
  int powerNeeded = 0;
  std::function<void()> OnNext, OnUpgrade;

  void Show() override;
  void UpgradeChar();
  void UpgradeWeapon();
  void BtnCancel();

  BOOST_DESCRIBE_CLASS(PopupWarningUpgrade, (PopupBase),
                       (power, UpgradeChar, UpgradeWeapon, BtnCancel), (), ())
};

}  // namespace game
