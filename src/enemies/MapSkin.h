#pragma once

#include "core/Game.h"

namespace engine {
class Skeleton;
}

namespace game {

// Each map has its own uniform: the skin of its number. The first skin is only what they build on.
void WearMapSkin(Skeleton& skeleton);

}  // namespace game
