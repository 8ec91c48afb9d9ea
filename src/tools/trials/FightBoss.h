#pragma once

#include "gameplay/GameMode.h"

namespace game {

class Arguments;
struct BossKind;

// Lets the scripted player fight one boss without a window, and tells how it went.
bool FightBoss(Arguments& arguments);

constexpr int kPosts = 9;
// Whether one who stands at that post and fires is beaten, or at least hurt soon. Tells how it
// went.
bool ReachesSentry(const BossKind& kind, GameMode::Mode mode, int seed, int post);

}  // namespace game
