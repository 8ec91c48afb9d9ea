#pragma once

#include "weapons/profiles/GunValue.h"

namespace game {

// A grenade described as a gun is.
struct GrenadeValue : GunValue {
  GrenadeValue() { gunName = {Localization0::M4A1}; }

  std::array<float, 9> damages{};
  std::array<float, 9> capacitys{};
  std::array<float, 9> fireRates{10, 30, 20, 40, 0, 10, 30, 0, 40};
  std::array<int, 10> coins{};
  std::string name = "M4A1";
  int price = 100;
};

}  // namespace game
