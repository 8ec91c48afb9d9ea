#pragma once

#include "core/Game.h"

namespace game {

void AddSceneryComponents();

}  // namespace game
