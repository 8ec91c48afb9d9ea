#pragma once

#include <array>
#include <vector>

#include "core/persistence/BaseProfileDataType.h"
#include "player/EBooster.h"

namespace game {

// The boosters that the player owns, their prices, and the ones chosen for the next level.
class BoosterProfile {
 public:
  BoosterProfile();

  int GetItem(EBooster booster) const { return items_.at(Index(booster)); }
  void ItemAdd(EBooster booster, int number);  // a used one is no longer chosen
  int GetItemPrice(EBooster booster) const { return prices_.at(Index(booster)); }

  bool IsUseItem(EBooster booster) const { return itemsUse_.at(Index(booster)); }
  void SetUseItem(EBooster booster, bool isUsed) { itemsUse_.at(Index(booster)) = isUsed; }
  void ResetAllItem() { itemsUse_ = {}; }

 private:
  static constexpr size_t kCount = 10;
  static size_t Index(EBooster booster) { return static_cast<size_t>(booster); }

  std::array<IntProfileData, kCount> items_;
  std::array<bool, kCount> itemsUse_{};
  std::vector<std::int32_t> prices_;  // gold
};

}  // namespace game
