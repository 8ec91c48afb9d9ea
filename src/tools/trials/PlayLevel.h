#pragma once

#include <filesystem>
#include <string>

#include "gameplay/EGamePlay.h"
#include "gameplay/GameMode.h"
#include "tools/levels/LevelTrial.h"

namespace game {

class Arguments;
class Playthrough;

// What a command line asks of one fight.
struct FightOptions {
  GameMode::Mode mode;
  int seed;
  bool isStill;  // the soldier just stands there
  std::filesystem::path shots;
  std::string name;  // of the level or the boss

  static FightOptions Read(Arguments& arguments);
};

// Lets the scripted player play a level without a window, and tells how it went. Of several levels
// or seeds he tells in a table.
bool PlayLevel(Arguments& arguments);
Conditions ReadConditions(Arguments& arguments);
GameMode::Mode ModeOf(const std::string& word);
const char* NameOf(EGamePlay result);
// Plays what has been started to its end, with a picture of every second if a folder is named.
bool PlayAndTell(Playthrough& game, const std::string& title, const std::filesystem::path& shots);

}  // namespace game
