#pragma once

namespace game {

void AddBoxComponents();

}  // namespace game
