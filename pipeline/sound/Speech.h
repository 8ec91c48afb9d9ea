#pragma once

#include <string>

#include "Recipe.h"
#include "Signal.h"

// Says `words` as a mouth of tubes would. A letter is a sound:
//   i e a A o u   as in feel, fell, cat, hot (long), door, fool
//   b d g p t k m n l r y v z s S f h x q   where S is sh, x is a rough h and q its voiced twin
// A letter again makes it longer, a space is a short pause. `seconds` stretches the whole; 0 leaves
// it as it comes. A smaller `tract` is a bigger speaker.
Signal Speak(const std::string& words, const Curve& pitch, float seconds, float tract, Dice& dice);
