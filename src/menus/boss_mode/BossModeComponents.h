#pragma once

namespace game {

void AddBossModeComponents();

}  // namespace game
