#pragma once

namespace game {

void AddPlayerComponents();

}  // namespace game
