#pragma once

namespace game {

void AddShellComponents();

}  // namespace game
