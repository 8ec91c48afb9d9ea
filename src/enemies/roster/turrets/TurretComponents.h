#pragma once

namespace game {

void AddTurretComponents();

}  // namespace game
