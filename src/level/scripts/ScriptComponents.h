#pragma once

#include "core/Game.h"

namespace game {

void AddScriptComponents();

}  // namespace game
