#pragma once

#include "core/Game.h"

namespace game {

void AddTrapComponents();

}  // namespace game
