#pragma once

#include <vector>

#include "menus/weapons/ETypeWeapon.h"

namespace game {

// Which weapons the player could unlock or improve with what he holds. Entry 0 of every answer
// tells whether any other is set.
struct ShopTips {
  enum Tip { Any, UnlockByFragments, UnlockByGems, Upgrade, RankUp, kTipCount };

  static ShopTips Instance() { return {}; }

  static std::vector<bool> CheckTipAll();                      // then the tabs
  static std::vector<bool> CheckTipTab(ETypeWeapon indexTab);  // then its weapons
  static std::vector<bool> CheckTipWeapon(ETypeWeapon indexTab, int indexWeapon);  // by `Tip`
};

}  // namespace game
