#pragma once

namespace game {

class Arguments;

// ./test monkey: random clicks, with each seed on a new and on a rich save.
bool LetMonkeyPlay(Arguments& arguments);

}  // namespace game
