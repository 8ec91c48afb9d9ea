#pragma once

#include "core/data/GameConfig.h"
#include "core/persistence/RangedProfileData.h"

namespace game {

// The ranks that a gun or soldier has gained, 0 to 2. Every ten levels earn one, which is saved
// when it is first asked for.
class RankProfileData {
 public:
  RankProfileData(std::string_view tag, const RangedProfileData& level)
      : rank_(tag, 0, 0, 2), level_(level) {}

  operator std::int32_t() const {
    const int earned = level_ / GameConfig::WEAPON_LEVEL_RANKUP;
    if (earned > rank_) rank_.setValue(earned);
    return rank_;
  }
  void setValue(std::int32_t rank) { rank_.setValue(rank); }
  std::int32_t saved() const { return rank_; }

 private:
  mutable RangedProfileData rank_;
  const RangedProfileData& level_;
};

}  // namespace game
