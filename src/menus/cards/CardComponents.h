#pragma once

namespace game {

void AddCardComponents();

}  // namespace game
