#pragma once

namespace game {

void AddWeaponComponents();

}  // namespace game
