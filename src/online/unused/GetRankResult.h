/*
 * Holds a list of ranks as one result; it starts out empty.
 */
#pragma once

#include <vector>

#include "online/backend/RankData.h"

namespace game::QOX {

struct GetRankResult {
  std::vector<RankData> ranks;
};

}  // namespace game::QOX
