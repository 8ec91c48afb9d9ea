/*
 * Shows the coin effect once at the given place, with the pick-up sound.
 */
#include "player/effects/PlayerAnGold.h"

#include "fx/AudioManager.h"
#include "gameplay/GameManager.h"

namespace game {

void PlayerAnGold::OnPlay(Vec2 position) {
  ShowAt(position);
  Game().audioManager->PlayPickCoin();
}

}  // namespace game
