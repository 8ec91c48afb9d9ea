#pragma once

#include "weapons/EWeapon.h"

namespace game {

// Everything that can be hurt. A negative amount is damage.
class IHealth {
 public:
  virtual void AddHealthPoint(float addHP, EWeapon weapon) = 0;

 protected:
  ~IHealth() = default;
};

}  // namespace game
