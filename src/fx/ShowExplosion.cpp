/*
 * Hands an explosion to the `FxManager` of the running game, with `scale` used for both axes.
 */
#include "fx/ShowExplosion.h"

#include "fx/FxManager.h"
#include "gameplay/GameManager.h"

namespace game {

void ShowExplosion(int kind, Vec2 place, float scale) {
  Game().fxManager->ShowEffect(kind, place, {scale, scale}, /*isShake=*/true,
                               /*isPlaySound=*/true);
}

}  // namespace game
