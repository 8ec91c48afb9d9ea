#pragma once

#include <vector>

#include "progression/daily/GachaData.h"

namespace game {

// Something that a crate may hold, and its stretch of the line of weights, both ends included.
struct InforGacha {
  Item item{};
  int amount = 0;
  int startWeight = 0;
  int endWeight = 0;
};

// A kind of crate, ready to draw from.
struct ListInforGacha {
  explicit ListInforGacha(const GachaData& crate);

  const InforGacha& GetRewardGacha() const;

  std::vector<InforGacha> inforSpin;
  std::vector<Item> inforDisplay;  // each item once
};

}  // namespace game
