#pragma once

#include "weapons/EWeapon.h"

namespace game {

// What ice can hit.
class IIce {
 public:
  virtual void Hit(float damaged, EWeapon weapon) = 0;

 protected:
  ~IIce() = default;
};

}  // namespace game
