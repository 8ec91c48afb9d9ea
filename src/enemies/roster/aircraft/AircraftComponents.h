#pragma once

namespace game {

void AddAircraftComponents();

}  // namespace game
