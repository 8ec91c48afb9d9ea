#pragma once

namespace game {

void AddLevelComponents();

}  // namespace game
