/*
 * Ties a looped sound to the object being switched on.
 */
#include "weapons/guns/Flame.h"

#include "fx/AudioController.h"

namespace game {

void Flame::WhenSwitchedOn() {
  audio_ = AudioController::Instance();
  audio_->PlayLoopSound_P(mSound);
}

void Flame::WhenSwitchedOff() {
  // Empty if the component was never switched on.
  if (audio_) audio_->StopAudio_P();
}

}  // namespace game
