#pragma once

namespace engine {

void AddSkeletonComponents();

}  // namespace engine
