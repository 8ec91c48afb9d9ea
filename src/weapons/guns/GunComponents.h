#pragma once

namespace game {

void AddGunComponents();

}  // namespace game
