/*
 * Declares the campaign's progress as one array of level profiles, with star totals that are
 * counted afresh at each call.
 */
#pragma once

#include "core/data/GameConfig.h"
#include "menus/campaign/MapProfile.h"

namespace game {

class CampaignProfile {
 public:
  CampaignProfile();

  std::array<MapProfile, GameConfig::CAMPAIGN_LEVEL_MAX> MapsProfile;

  int GetTotalStar() const;
  int GetTotalStarInMap(int map) const;
  int GetTotalStarInMapMode(int map, int mode) const;
};

}  // namespace game
