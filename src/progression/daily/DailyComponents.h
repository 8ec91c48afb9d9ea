#pragma once

namespace game {

void AddDailyComponents();

}  // namespace game
