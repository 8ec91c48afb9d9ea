#pragma once

namespace game {

void AddGrowthComponents();

}  // namespace game
