#pragma once

namespace game {

void AddEnemyComponents();

}  // namespace game
