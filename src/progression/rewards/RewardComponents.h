#pragma once

namespace game {

void AddRewardComponents();

}  // namespace game
