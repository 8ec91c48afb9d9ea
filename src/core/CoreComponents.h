#pragma once

namespace game {

void AddCoreComponents();

}  // namespace game
