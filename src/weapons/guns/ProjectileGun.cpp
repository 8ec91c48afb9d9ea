#include "weapons/guns/ProjectileGun.h"

#include "gameplay/GameManager.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

void ProjectileGun::Fire(const Shot& shot, Tell tell, Create create) const {
  if (const Ref<SyncKorrinState> others = network()) ((*others).*tell)(shot.from, shot.direction);
  (bullets().*create)(*player, shot.from, shot.direction, /*hasDamage=*/true);
}

BulletManager& ProjectileGun::bullets() const { return *GameManager::Instance()->bulletManager; }

}  // namespace game
