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
// "10-19" and "10" are levels of the campaign, which is all meant without a word. Others are names.
std::vector<std::string> ChosenScenes(const std::string& choice);

// Chooses a level as the menus would, for a player with the power that it asks for, and with a
// soldier as much tougher as the difficulty hits harder. What is left to do is to start its scene.
void PrepareLevel(const std::string& scene, GameMode::Mode mode = GameMode::NORMAL);

void HealSoldier();  // while he lives and the game runs

}  // namespace game
