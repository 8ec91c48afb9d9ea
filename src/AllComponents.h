#pragma once

namespace game {

// Makes every component class of the engine and the game known to scene files.
void AddAllComponents();

}  // namespace game
