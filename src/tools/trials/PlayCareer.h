#pragma once

namespace game {

class Arguments;

// From an empty save to the end of the campaign. True if no level took too many tries.
bool PlayCareer(Arguments& arguments);

}  // namespace game
