#pragma once

namespace engine {

void AddUiComponents();

}  // namespace engine
