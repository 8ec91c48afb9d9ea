#pragma once

#include "core/Game.h"

namespace game {

void AddTestComponents();  // overlays, harnesses and checks, for the scenes of "Test/"

}  // namespace game
