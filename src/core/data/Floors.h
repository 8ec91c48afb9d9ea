#pragma once

#include "core/data/LayerInt.h"
#include "engine/Layers.h"

namespace game {

// All that one can stand on.
constexpr engine::LayerMask kFloors =
    engine::LayerMask::Of(LayerInt::GROUND, LayerInt::OBSTACLE, LayerInt::OBSTACLE2);

}  // namespace game
