/*
 * Reads the picture options of a trial and, asked with a frame number, saves that frame if it
 * falls on the chosen interval and within the chosen seconds.
 */
#include "tools/trials/Shots.h"

#include <cstdio>
#include <stdexcept>

#include "tools/pictures/Pictures.h"
#include "tools/trials/Arguments.h"

namespace game {

Shots Shots::Read(Arguments& arguments) {
  Shots shots{.folder = arguments.Value("--shots"),
              .every = arguments.Number("--every", 60),
              .from = arguments.Number("--from", 0),
              .to = arguments.Number("--to", 0)};
  if (shots.every < 1) throw std::invalid_argument("--every needs a frame at least");
  return shots;
}

void Shots::Take(World& world, long frame) const {
  // The bounds are in seconds and the frame is counted at 60 a second: with every 60, from 2 and
  // to 4, frames 120, 180 and 240 are taken.
  if (folder.empty() || frame % every != 0 || frame < from * 60L || (to > 0 && frame > to * 60L))
    return;
  char name[24];
  // Whole seconds, then the frames left over, padded so that names sort by time: frame 150 becomes
  // "002-30.png".
  std::snprintf(name, sizeof name, "%03ld-%02ld.png", frame / 60, frame % 60);
  Shoot(world, folder / name);
}

}  // namespace game
