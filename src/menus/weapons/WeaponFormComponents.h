#pragma once

namespace game {

void AddWeaponFormComponents();

}  // namespace game
