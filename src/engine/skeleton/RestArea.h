#pragma once

#include "engine/Math.h"
#include "engine/Resources.h"

namespace engine {

struct SkeletonData;

// What a skeleton takes up at rest, in its own space and first skin: with the pictures that only
// some clips show, such as a beam, or without them.
Rect RestArea(const Asset<SkeletonData>& data, bool withHidden);

}  // namespace engine
