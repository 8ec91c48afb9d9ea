#pragma once

#include <vector>

#include "core/persistence/BaseProfileDataType.h"

namespace game {

// A saved number, with the steps by which it may be raised.
struct OptionProfile {
  OptionProfile(std::string_view key, float defaultValue, std::vector<float> steps)
      : Option(key, defaultValue), AddNewValue(std::move(steps)) {}

  FloatProfileData Option;
  std::vector<float> AddNewValue;
};

}  // namespace game
