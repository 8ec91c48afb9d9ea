#pragma once

#include <string>
#include <vector>

#include "core/Game.h"
#include "enemies/waves/WaveZone.h"
#include "engine/SceneObject.h"

namespace game {

// Waves as a level writes them: for each a list of enemies' lines, whose places count from
// `origin`.
using WaveLines = std::vector<std::vector<std::string>>;

void BuildWaves(SpawnEnemy::WaveZone& zone, SceneObject& origin, const WaveLines& waves, int level);

}  // namespace game
