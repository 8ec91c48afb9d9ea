/*
 * Works out the number of the current map and dresses a skeleton in the skin of that number.
 */
#include "enemies/MapSkin.h"

#include <algorithm>

#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "engine/skeleton/Skeleton.h"
#include "gameplay/GameMode.h"

namespace game {

int CurrentMap() {
  const GameMode& mode = GameMode::Instance();
  // Levels count from 0: with 8 to a map, level 7 would be on map 1 and level 8 on map 2.
  if (mode.IsSingle() && mode.modePlay == GameMode::Campaign)
    return static_cast<int>(ProfileManager::eLevelCurrent) / GameConfig::CAMPAIGN_LEVEL_MAX_INMAP +
           1;
  return MapSkin::Instance() ? MapSkin::Instance()->map : 1;
}

void WearMapSkin(Skeleton& skeleton) {
  const auto& skins = skeleton.data->skins;
  const int last = static_cast<int>(skins.size()) - 1;
  const int map = GameMode::Instance().modePlay == GameMode::Boss_Mode ? 1 : CurrentMap();
  // A map beyond the last skin wears the last.
  skeleton.skin = skins[std::min(std::max(map, 1), last)].name;
}

}  // namespace game
