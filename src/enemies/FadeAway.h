#pragma once

#include "core/Game.h"

namespace engine {
class Skeleton;
}

namespace game {

// For each frame in which somebody lies dead. At the end of his last clip he is taken away: until
// then he has faded.
void FadeAway(Skeleton& dead);

}  // namespace game
