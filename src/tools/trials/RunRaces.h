#pragma once

namespace game {

class Arguments;

// Lets somebody who has come as far as stage 2.2 race against bots, and counts who wins.
bool RunRaces(Arguments& arguments);

}  // namespace game
