#pragma once

#include <algorithm>
#include <limits>

#include "core/persistence/BaseProfileDataType.h"

namespace game {

// A saved number that never leaves its limits for its readers. A stored one beyond them stays as it
// is until the next write.
class RangedProfileData {
 public:
  RangedProfileData(std::string_view tag, std::int32_t defaultValue, std::int32_t lowest,
                    std::int32_t highest = std::numeric_limits<std::int32_t>::max())
      : stored_(tag, defaultValue), lowest_(lowest), highest_(highest) {}

  std::int32_t Data() const { return std::clamp(stored_.Data(), lowest_, highest_); }
  operator std::int32_t() const { return Data(); }
  void setValue(std::int32_t value) { stored_.setValue(std::clamp(value, lowest_, highest_)); }

 private:
  IntProfileData stored_;
  const std::int32_t lowest_;
  const std::int32_t highest_;
};

}  // namespace game
