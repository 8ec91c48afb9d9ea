#pragma once

#include <cstdint>

#include "core/persistence/BaseProfileDataType.h"

namespace game {

// Thirty-two saved flags. Other bits are off, and stay so.
class IntBitMaskProfileData : public IntProfileData {
 public:
  using IntProfileData::IntProfileData;

  void turnOn(int bit) { setValue(Data() | MaskOf(bit)); }
  void turnOff(int bit) { setValue(Data() & ~MaskOf(bit)); }
  bool isOn(int bit) const { return Data() & MaskOf(bit); }

 private:
  static std::int32_t MaskOf(int bit) {
    return bit >= 0 && bit < 32 ? static_cast<std::int32_t>(1u << bit) : 0;
  }
};

}  // namespace game
