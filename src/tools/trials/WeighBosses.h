#pragma once

#include <string>

#include "gameplay/GameMode.h"

namespace game {

struct Limits;

// Lets one person, or the scripted player, fight bosses with several seeds on each of the three
// screens, and prints how many he beat. The bosses are given as for `PostSentries`; to those of
// levels he comes unhurt. False if one is beaten twice as often on one screen as on another.
bool WeighBosses(const std::string& bossOrLevels, GameMode::Mode mode, int firstSeed, int seeds,
                 const Limits* person);

}  // namespace game
