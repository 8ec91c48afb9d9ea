#pragma once

#include <filesystem>

#include "core/Game.h"
#include "engine/World.h"

namespace game {

class Arguments;

// Pictures of a fight, to be laid out side by side as a film.
struct Shots {
  std::filesystem::path folder;  // empty: none
  int every;                     // frames
  int from, to;                  // s; a `to` beyond the end also shows what follows. 0: the end

  static Shots Read(Arguments& arguments);
  void Take(World& world, long frame) const;
};

}  // namespace game
