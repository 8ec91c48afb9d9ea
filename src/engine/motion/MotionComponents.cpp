#include "engine/motion/MotionComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/motion/SplineMover.h"
#include "engine/motion/SplinePath.h"

namespace engine {

void AddMotionComponents() { Catalogue::Add<FrameAnimator, SplineMover, SplinePath>(); }

}  // namespace engine
