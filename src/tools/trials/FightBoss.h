#pragma once

namespace game {

class Arguments;

// Lets the scripted player fight one boss without a window, and tells how it went.
bool FightBoss(Arguments& arguments);

}  // namespace game
