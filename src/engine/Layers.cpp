/*
 * Finds layers by name and edits which of them touch.
 */
#include "engine/Layers.h"

#include <algorithm>

namespace engine {

int Layers::Find(std::string_view name) const {
  const auto found = std::find(names_.begin(), names_.end(), name);
  // Unnamed layers hold empty names, which an empty search would otherwise match.
  return name.empty() || found == names_.end() ? -1 : static_cast<int>(found - names_.begin());
}

void Layers::SetTouch(int a, int b, bool touch) {
  // Writes both rows, so that Touch(a, b) and Touch(b, a) agree.
  for (const auto& [one, other] : {std::pair(a, b), std::pair(b, a)}) {
    const std::uint32_t bit = 1u << other;
    touches_.at(one).bits = touch ? touches_[one].bits | bit : touches_[one].bits & ~bit;
  }
}

}  // namespace engine
