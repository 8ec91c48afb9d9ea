/*
 * Puts the Skeleton and BoneFollower types into the Catalogue, both with one call.
 */
#include "engine/skeleton/SkeletonComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/skeleton/BoneFollower.h"
#include "engine/skeleton/Skeleton.h"

namespace engine {

void AddSkeletonComponents() { Catalogue::Add<Skeleton, BoneFollower>(); }

}  // namespace engine
