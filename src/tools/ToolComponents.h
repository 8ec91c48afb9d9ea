#pragma once

namespace game {

void AddToolComponents();

}  // namespace game
