#pragma once

#include "core/Game.h"

namespace game {

void AddSupersededComponents();

}  // namespace game
