#pragma once

namespace game {

void AddTextComponents();

}  // namespace game
