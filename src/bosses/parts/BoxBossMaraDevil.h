#pragma once

#include "enemies/boxes/BoxBoss1_3.h"

namespace game {

// The hit boxes of the devil and of Sun Ray differ from the others only in their templates.
using BoxBossMaraDevil = BoxBoss1_3;

}  // namespace game
