/*
 * Carries a shot through several targets: DirectBullet::Meet asks IsIgnored first, so Hit sees
 * only owners that this flight has not struck.
 */
#include "weapons/projectiles/BulletSniper.h"

#include <algorithm>

#include "enemies/Owner.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"

namespace game {

void BulletSniper::OnInit(PlayerMain& player, Vec2 Direction, float offsetAngle, bool hasDamage) {
  DirectBullet::OnInit(player, Direction, offsetAngle, hasDamage);
  // The copy is reused, so targets of its last flight must be forgotten or they would be passed
  // over.
  struck_ = {};
  countenemy = kContacts;
}

// Owners are compared, not colliders, so a body with several colliders uses up one contact.
bool BulletSniper::IsIgnored(const Collider& other) const {
  return DirectBullet::IsIgnored(other) ||
         std::find(struck_.begin(), struck_.end(), &OwnerOf(other)) != struck_.end();
}

void BulletSniper::Hit(Collider& other) {
  if (IsArmoured(other)) return Strike(other, EWeapon::SNIPER, object().position());
  // Filled from the back: the contacts go to slots 2, 1 and 0, and the third leaves countenemy at
  // 0, which ends the flight.
  struck_[--countenemy] = OwnerOf(other);
  const Vec2 target = other.object().position();
  if (Hurt(other, EWeapon::SNIPER)) {
    if (isCritical) fx().CreateCritical(target);
    ShowBlast(object().position());
  }
  if (countenemy == 0) object().Switch(false);
}

}  // namespace game
