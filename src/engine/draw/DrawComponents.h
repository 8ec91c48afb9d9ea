#pragma once

namespace engine {

void AddDrawComponents();

}  // namespace engine
