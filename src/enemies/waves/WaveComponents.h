#pragma once

namespace game {

void AddWaveComponents();

}  // namespace game
