#pragma once

namespace game {

void AddBossComponents();

}  // namespace game
