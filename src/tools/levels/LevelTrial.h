#pragma once

#include <string>
#include <vector>

#include "core/Game.h"
#include "gameplay/GameMode.h"

namespace game {

// The scenes of the campaign in their order, and then the samples that show designers what there
// is.
std::vector<std::string> LevelScenes();
std::vector<std::string> CampaignScenes();

// Chooses a level as the menus would, for a player with the power that it asks for, and with a
// soldier as much tougher as the difficulty hits harder. What is left to do is to start its scene.
void PrepareLevel(const std::string& scene, GameMode::Mode mode = GameMode::NORMAL);

void HealSoldier();  // while he lives and the game runs

}  // namespace game
