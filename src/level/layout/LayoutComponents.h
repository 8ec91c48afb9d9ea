#pragma once

#include "core/Game.h"

namespace game {

void AddLayoutComponents();

}  // namespace game
