/*
 * Adds freezing to a DirectBullet: Hit tries IIce on an enemy first and falls back on the common
 * Hurt for the rest.
 */
#include "weapons/projectiles/BulletIce.h"

#include "core/data/TagString.h"
#include "enemies/IIce.h"
#include "enemies/Owner.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "gameplay/GameMode.h"

namespace game {

void BulletIce::OnInit(PlayerMain& player, Vec2 Direction, float offsetAngle, bool hasDamage) {
  DirectBullet::OnInit(player, Direction, offsetAngle, hasDamage);
  if (!GameMode::Instance().IsTutorial()) return;
  // The tutorial overrides what the base has just set up, so these lines must follow its OnInit.
  Damaged = 50;
  Speed = 8;
}

bool BulletIce::IsIgnored(const Collider& other) const {
  return DirectBullet::IsIgnored(other) || TagOf(other) == TagString::WALL;
}

void BulletIce::Hit(Collider& other) {
  const Vec2 place = object().position();
  const Ref<IIce> frozen = TagOf(other) == TagString::ENEMY ? FindOwner<IIce>(other) : nullptr;
  if (frozen) frozen->Hit(-Damaged, EWeapon::ICE);
  // A frozen target skips Hurt, or it would take the damage twice.
  const bool isHurt = frozen || Hurt(other, EWeapon::ICE);
  if (isHurt && isCritical) fx().CreateCritical(place);
  constexpr int kSkin = 1;
  fx().CreateFxBullet2(kSkin, place, /*anim=*/1, 1, /*randomRotation=*/true);
  object().Switch(false);
}

}  // namespace game
