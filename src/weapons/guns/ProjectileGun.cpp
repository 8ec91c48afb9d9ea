#include "weapons/guns/ProjectileGun.h"

#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/PlayerMain.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

constexpr float kToBreech = 0.35f;  // units from the muzzle
constexpr float kArm = 0.5f;        // units from his chest to the muzzle

void ProjectileGun::Fire(const Shot& shot, Tell tell, Create create) const {
  if (const Ref<SyncKorrinState> others = network()) ((*others).*tell)(shot.from, shot.direction);
  (bullets().*create)(*player, shot.from, shot.direction, /*hasDamage=*/true);
  Flash(shot.direction);
  if (throwsCases)
    Game().fxManager->CreateCase(shot.from - shot.direction * kToBreech,
                                 /*fliesLeft=*/shot.direction.x > 0);
}

void ProjectileGun::Flash(Vec2 direction) const {
  if (IsGrounded()) return;  // the clips of the ground show it
  Game().fxManager->CreateFlash(player->GunCurrent->GetOriginJump() + direction * kArm, direction);
}

BulletManager& ProjectileGun::bullets() const { return *Game().bulletManager; }

}  // namespace game
