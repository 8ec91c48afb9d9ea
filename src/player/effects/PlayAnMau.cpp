/*
 * Plays the healing clip four times, with a sound if one is set.
 */
#include "player/effects/PlayAnMau.h"

#include "fx/AudioController.h"

namespace game {

void PlayAnMau::OnPlay() {
  Show(4);
  if (_audio) AudioController::Instance().PlaySound_P(_audio, 1);
}

}  // namespace game
