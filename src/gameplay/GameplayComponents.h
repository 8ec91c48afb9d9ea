#pragma once

namespace game {

void AddGameplayComponents();

}  // namespace game
