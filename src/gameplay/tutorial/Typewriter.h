#pragma once

#include <string>

#include "core/Game.h"
#include "engine/Routine.h"

namespace engine {
class Label;
class SoundSource;
}  // namespace engine

namespace game {

// Writes a text letter by letter, with the sound of typing until it stands.
Routine Typewriter(Label& label, std::string text, float secondsALetter, SoundSource& sound);

}  // namespace game
