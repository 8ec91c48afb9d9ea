/*
 * Enters the four components of motion in the catalogue through one call, so that callers need
 * none of their headers.
 */
#include "engine/motion/MotionComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/motion/PresetTween.h"
#include "engine/motion/SplineMover.h"
#include "engine/motion/SplinePath.h"

namespace engine {

void AddMotionComponents() {
  Catalogue::Add<FrameAnimator, PresetTween, SplineMover, SplinePath>();
}

}  // namespace engine
