#pragma once

namespace game {

class Arguments;

// From an empty save to the end of the campaign. True if it took few enough replays.
bool PlayCareer(Arguments& arguments);

}  // namespace game
