#pragma once

namespace engine {

void AddMotionComponents();

}  // namespace engine
