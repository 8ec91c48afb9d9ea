#pragma once

namespace game {

void AddInfantryComponents();

}  // namespace game
