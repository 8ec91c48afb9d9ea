#pragma once

namespace game {

void AddPopupComponents();

}  // namespace game
