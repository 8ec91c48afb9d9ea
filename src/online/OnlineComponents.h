#pragma once

namespace game {

void AddOnlineComponents();

}  // namespace game
