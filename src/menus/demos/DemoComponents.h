#pragma once

namespace game {

void AddDemoComponents();

}  // namespace game
