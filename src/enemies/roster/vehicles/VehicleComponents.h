#pragma once

namespace game {

void AddVehicleComponents();

}  // namespace game
