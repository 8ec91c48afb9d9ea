#pragma once

namespace game {

void AddCreatureComponents();

}  // namespace game
