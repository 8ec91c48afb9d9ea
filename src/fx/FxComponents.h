#pragma once

namespace game {

void AddFxComponents();

}  // namespace game
