/*
 * Gives the player's bullets their shared rules: when a flight ends, what counts as armoured and
 * how a hit takes health.
 */
#include "weapons/projectiles/BaseBullet.h"

#include "core/data/TagString.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameState.h"

namespace game {

void BaseBullet::OnUpdate(float /*deltaTime*/) {
  using enum EGamePlay;
  const EGamePlay state = GameState();
  if (state == PREVIEW || state == LOST || state == WAITING_BOSS || state == WIN)
    object().Switch(false);
}

void BaseBullet::WhenSwitchedOff() {
  Projectile::WhenSwitchedOff();
  // Bullets are switched off and not destroyed here, so the old damage must not carry over into a
  // later flight.
  Damaged = Speed = 0;
}

FxManager& BaseBullet::fx() { return *Game().fxManager; }

bool BaseBullet::IsArmoured(const Collider& other) {
  const std::string& tag = TagOf(other);
  return tag == TagString::TANK || tag == TagString::BOSS;
}

// Returns true for anything with health, even when Damaged is 0, so a harmless copy of a shot
// still registers its hit.
bool BaseBullet::Hurt(Collider& other, EWeapon weapon) const {
  const Ref<IHealth> target = FindOwner<IHealth>(other);
  if (target) target->AddHealthPoint(-Damaged, weapon);
  return bool(target);
}

void BaseBullet::ShowBlast(Vec2 position) const {
  constexpr int kShotBlast = 8;
  ShowExplosion(kShotBlast, position);
}

}  // namespace game
