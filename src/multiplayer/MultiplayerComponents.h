#pragma once

namespace game {

void AddMultiplayerComponents();

}  // namespace game
