#pragma once

#include <string>
#include <vector>

namespace game {

// A player who has won every campaign level so far once, with two of its stars, and has spent
// everything on his gun and his first soldier. So he stands before a level:
struct Stage {
  int enemyLevel;
  int askedPower;
  int power;
  int gunLevel;      // from 0
  int gunPower;      // of the best that he has
  int soldierLevel;  // from 0
  int earnedGold;    // since the start of the game
  int gold;          // left
  int gems;
  float secondsToKill;  // a rifle soldier, with every shot a hit
  int hitsToDie;        // from him
};

// Plays the campaign with the tables that are loaded, in the profiles of `ProfileManager`. The main
// gun is his from the moment that he can have it.
std::vector<Stage> PlayCampaign(int mainGun = 0);
std::string Describe(const std::vector<Stage>& stages);

}  // namespace game
