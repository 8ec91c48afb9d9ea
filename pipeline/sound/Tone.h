#pragma once

#include "Recipe.h"
#include "Signal.h"

// Plays layers together. A note has a pitch in hertz and a length in seconds; 0 leaves both to
// what the layers say.
Signal PlayLayers(const std::vector<Layer>& layers, float pitch, float length, int seed);
