#pragma once

namespace game {

void AddAdvertComponents();

}  // namespace game
