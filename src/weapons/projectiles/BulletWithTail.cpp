/*
 * Puts the burst into the switching off, so that contact, or whatever else ends the flight, need
 * only switch the bullet off.
 */
#include "weapons/projectiles/BulletWithTail.h"

#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "fx/FxManager.h"
#include "weapons/projectiles/Blast.h"

namespace game {

void BulletWithTail::Meet(Collider& other) {
  if (IsEnemy(other) || TagOf(other) == TagString::GROUND) object().Switch(false);
}

void BulletWithTail::WhenSwitchedOff() {
  // Read before the base class does its own clearing up, so that this cannot change the answer.
  const bool wasFlying = isInit;
  Bullet::WhenSwitchedOff();
  // A copy that was not in flight has nothing to burst, and a closing world should get no new
  // effects.
  if (!wasFlying || world().isClosing()) return;
  constexpr float kRadius = 1;  // units
  constexpr Vec2 kScale{0.8f, 0.8f};
  const Vec2 place = object().position();
  fx().ShowEffect(RandomUpTo(4, 5), place, kScale, /*isShake=*/false, /*isPlaySound=*/true);
  // Only objects on layerMask are looked at, and FindTargetInView may still find no victim in one.
  ForEachInBlast(place, kRadius, layerMask, [this](const SceneObject& object) {
    if (const Ref<IHealth> victim = FindTargetInView(object))
      victim->AddHealthPoint(-Damage, EWeapon::M4A1);
  });
}

}  // namespace game
