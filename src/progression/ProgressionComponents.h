#pragma once

namespace game {

void AddProgressionComponents();

}  // namespace game
