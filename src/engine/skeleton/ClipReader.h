#pragma once

#include <string>

#include "engine/data/Fields.h"
#include "engine/skeleton/SkeletonData.h"

namespace engine {

// One entry of "clips" in a skeleton file, for the bones and slots of this skeleton. A key for what
// it does not have is reported and skipped.
Clip ReadClip(const std::string& name, const Json& json, const SkeletonData& skeleton,
              FieldContext& context);

}  // namespace engine
