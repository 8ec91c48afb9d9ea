#pragma once

namespace game {

void AddStructureComponents();

}  // namespace game
