#pragma once

namespace engine {

void AddCameraComponents();

}  // namespace engine
