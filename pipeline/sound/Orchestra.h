#pragma once

#include "Recipe.h"
#include "Signal.h"

// Plays a song in stereo. What still rings at its end is heard at its beginning if it loops.
std::vector<Signal> PlaySong(const Song& song,
                             const std::map<std::string, Instrument>& instruments);
