#pragma once

#include <string>
#include <vector>

#include "core/Game.h"

namespace engine {
class SoundRecording;
}

namespace game {

// What is heard of a recorded fight on a device, which plays it louder and limits it. Loudness is
// measured in LUFS, as broadcasters do.
struct Balance {
  float loudness = 0;      // of the whole, but for pauses
  float gunOverMusic = 0;  // dB, of the gun that fired most over the first song
  float heldBack = 0;      // 0 to 1: of the time, the limiter takes away more than a decibel
};
Balance BalanceOf(const SoundRecording& fight);

struct HeardSound {
  std::string path;
  int times = 0;
  float loudness = 0;  // of its loudest tenth of a second; of music, on the whole
};
std::vector<HeardSound> SoundsIn(const SoundRecording& fight);  // the most frequent first

}  // namespace game
