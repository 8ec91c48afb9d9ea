#pragma once

namespace game {

void AddCharacterComponents();

}  // namespace game
