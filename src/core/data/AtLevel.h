#pragma once

#include <algorithm>
#include <vector>

namespace game {

// The row of a table for a level. Levels come from saved games and level files: one outside the
// table reads its first or last row. An empty table throws.
template <class Row>
const Row& AtLevel(const std::vector<Row>& rows, int level) {
  const int last = static_cast<int>(rows.size()) - 1;
  return rows.at(std::clamp(level, 0, std::max(last, 0)));
}

}  // namespace game
