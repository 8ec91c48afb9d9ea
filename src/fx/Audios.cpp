/*
 * Plays a random variant, its volume divided by its number within the moment: 1, 1/2, 1/3, until
 * 0.1 s have passed.
 */
#include "fx/Audios.h"

#include "engine/World.h"
#include "fx/SoundSettings.h"

namespace game {

void Audios::PlayAny(float pan) {
  if (!IsSoundOn()) return;
  constexpr float kMoment = 0.1f;  // s
  if (LevelTime() - moment_ >= kMoment) {
    moment_ = LevelTime();
    inMoment_ = 0;
  }
  PlayOnce(audios.at(random_.Below(0, static_cast<int>(audios.size()))),
           1 / static_cast<float>(++inMoment_), pan);
}

}  // namespace game
