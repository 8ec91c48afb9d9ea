#include "enemies/MapSkin.h"

#include <algorithm>

#include "core/persistence/ProfileManager.h"
#include "engine/skeleton/Skeleton.h"
#include "gameplay/GameMode.h"
#include "multiplayer/match/PVPManager.h"

namespace game {
namespace {

constexpr int kLevelsOfMap = 12;

int CurrentMap() {
  const GameMode& mode = GameMode::Instance();
  if (mode.Style == GameMode::MultiPlayer)
    return PVPManager::Instance() ? PVPManager::Instance()->currentMapIdx : 1;
  if (mode.modePlay != GameMode::Campaign) return 1;
  return static_cast<int>(ProfileManager::eLevelCurrent) / kLevelsOfMap + 1;
}

}  // namespace

void WearMapSkin(Skeleton& skeleton) {
  const auto& skins = skeleton.data->skins;
  const int last = static_cast<int>(skins.size()) - 1;
  skeleton.skin = skins[std::min(std::max(CurrentMap(), 1), last)].name;
}

}  // namespace game
