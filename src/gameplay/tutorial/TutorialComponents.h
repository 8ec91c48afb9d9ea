#pragma once

namespace game {

void AddTutorialComponents();

}  // namespace game
