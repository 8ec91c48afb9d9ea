#pragma once

#include <algorithm>
#include <cmath>

#include "core/data/GameConfig.h"

namespace game {

// By how much a difficulty (0 to 2) multiplies the health and damage of a campaign level's enemies.
inline float CampaignFactor(int difficulty, int level) {
  // The later the level, the stronger its enemies are by themselves.
  const int levelsLeft = GameConfig::CAMPAIGN_LEVEL_MAX - level;
  const float early = std::max(std::log10(static_cast<float>(levelsLeft)), 1.0f);
  return difficulty == 1 ? 3 * early : difficulty == 2 ? 9 * early : 1;
}

// The same for a boss who is fought in boss mode.
inline float BossModeFactor(int difficulty) {
  constexpr float kFactors[] = {2, 5, 10};
  return difficulty >= 0 && difficulty < 3 ? kFactors[difficulty] : 1;
}

// How many times as hard as on normal that makes him.
inline float BossModeStep(int difficulty) { return BossModeFactor(difficulty) / BossModeFactor(0); }

}  // namespace game
