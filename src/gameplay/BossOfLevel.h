#pragma once

#include <optional>

#include "bosses/EBoss.h"

namespace game {

// The boss of the campaign level that is played. The scene says whether there is one, and the
// level's table of missions who he is.
std::optional<EBoss> BossOfLevel();

}  // namespace game
