/*
 * Keeps a profile for each campaign level and counts stars. The levels lie in one flat array, map
 * after map, and the totals build on one another, from one map at one difficulty up to the whole
 * campaign.
 */
#include "menus/campaign/CampaignProfile.h"

#include "core/MakeArray.h"
#include "core/SplashScreen.h"

namespace game {

CampaignProfile::CampaignProfile()
    : MapsProfile(
          MakeArray<GameConfig::CAMPAIGN_LEVEL_MAX>([](int level) { return MapProfile(level); })) {
  MapsProfile[0].SetUnlocked(0, true);
  if (SplashScreen::_isBuildMarketing)
    for (MapProfile& map : MapsProfile) map.SetStar(0, 3);
}

int CampaignProfile::GetTotalStar() const {
  int stars = 0;
  // All maps together must not have more levels than the array holds, or at() throws.
  for (int map = 0; map < GameConfig::CAMPAIGN_MAP_MAX; ++map) stars += GetTotalStarInMap(map);
  return stars;
}

int CampaignProfile::GetTotalStarInMap(int map) const {
  int stars = 0;
  for (int mode = 0; mode < 3; ++mode) stars += GetTotalStarInMapMode(map, mode);
  return stars;
}

int CampaignProfile::GetTotalStarInMapMode(int map, int mode) const {
  constexpr int kLevels = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  int stars = 0;
  // If a map had ten levels, map 2 would cover indices 20 to 29.
  for (int level = map * kLevels; level < (map + 1) * kLevels; ++level)
    stars += MapsProfile.at(level).GetStar(mode);
  return stars;
}

}  // namespace game
