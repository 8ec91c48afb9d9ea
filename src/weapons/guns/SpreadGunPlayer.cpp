/*
 * Fires three pellets a shot, fanned around one aim.
 */
#include "weapons/guns/SpreadGunPlayer.h"

#include "multiplayer/sync/SyncKorrinState.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

void SpreadGunPlayer::OnShootBullet() {
  const auto [from, direction] = Aim();
  // The pellets share one start and leave at -10, 0 and 10 degrees; each is announced separately.
  for (const float offset : {-10.0f, 0.0f, 10.0f}) {  // degrees
    if (const Ref<SyncKorrinState> others = network())
      others->SendRpc_CreateSpread(from, direction, offset);
    bullets().CreateSpread(*player, from, direction, offset, /*hasDamage=*/true);
  }
  Flash(direction);
}

}  // namespace game
