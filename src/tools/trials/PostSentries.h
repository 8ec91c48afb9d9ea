#pragma once

#include <functional>
#include <memory>
#include <string>

#include "gameplay/GameMode.h"

namespace game {

struct BossKind;

// Whether of nine who stand across the arena and fire, and nine who sit there, none is left in
// peace and none wins. The boss has a name, or is met at the end of a level, or of each of "1-59".
bool PostSentries(const std::string& bossOrLevels, GameMode::Mode mode, int seed);

// Whether one sentry is beaten, or at least hurt soon.
bool ReachesSentry(const BossKind& kind, GameMode::Mode mode, int seed, int post);

}  // namespace game
