#pragma once

namespace game {

void AddMenuEffectComponents();

}  // namespace game
