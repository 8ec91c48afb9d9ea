#pragma once

namespace engine {

void AddPhysicsComponents();

}  // namespace engine
