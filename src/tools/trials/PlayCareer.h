#pragma once

namespace game {

class Arguments;

// From an empty save to the end of the campaign, on each difficulty up to the chosen one, with
// several seeds at once. True if no level took any of them too many tries.
bool PlayCareer(Arguments& arguments);

}  // namespace game
