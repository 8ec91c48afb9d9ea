#pragma once

#include "core/Game.h"

namespace game {

void AddPropComponents();

}  // namespace game
