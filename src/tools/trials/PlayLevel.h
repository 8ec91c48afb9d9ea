#pragma once

#include <filesystem>
#include <string>

#include "core/Game.h"
#include "engine/World.h"
#include "gameplay/EGamePlay.h"
#include "gameplay/GameMode.h"
#include "tools/levels/LevelTrial.h"

namespace game {

class Arguments;
class Playthrough;

// Pictures of a fight, to be laid out side by side as a film.
struct Shots {
  std::filesystem::path folder;  // empty: none
  int every;                     // frames
  int from, to;                  // s; a `to` beyond the end also shows what follows. 0: the end

  static Shots Read(Arguments& arguments);
  void Take(World& world, long frame) const;
};

// What a command line asks of one fight.
struct FightOptions {
  GameMode::Mode mode;
  int seed;
  bool isStill;  // the soldier just stands there
  Shots shots;
  std::string name;  // of the level or the boss

  static FightOptions Read(Arguments& arguments);
};

// Lets the scripted player play a level without a window, and tells how it went. Of several levels
// or seeds he tells in a table.
bool PlayLevel(Arguments& arguments);
Conditions ReadConditions(Arguments& arguments);
GameMode::Mode ModeOf(const std::string& word);
const char* NameOf(EGamePlay result);
// Plays what has been started to its end.
bool PlayAndTell(Playthrough& game, const std::string& title, const Shots& shots);

}  // namespace game
