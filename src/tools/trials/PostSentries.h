#pragma once

#include <functional>
#include <memory>
#include <string>

#include "gameplay/GameMode.h"

namespace game {

struct BossKind;

// Tells how nine fare who stand across the arena and fire, and nine who sit there. The boss has a
// name, or is met at the end of a level, or of each of "1-59".
void PostSentries(const std::string& bossOrLevels, GameMode::Mode mode, int seed);

// Whether one sentry is beaten, or at least hurt soon.
bool ReachesSentry(const BossKind& kind, GameMode::Mode mode, int seed, int post);

}  // namespace game
