/*
 * The rifle shot, with damage from the gun's profile for a player and from the caller for a
 * computer-driven soldier.
 */
#include "weapons/projectiles/BulletM4A1.h"

#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "weapons/guns/CacheGunProfile.h"

namespace game {

void BulletM4A1::OnInitNPC(PlayerMain& player, Vec2 Direction, float Damaged, float Speed) {
  OnInit(player, Direction, 0, /*hasDamage=*/true);
  // RatePower is the share taken off: at 0.2, damage 10 becomes 8. It follows OnInit, which would
  // otherwise leave the gun's damage.
  this->Damaged = Damaged * (1 - Game().RatePower);
  this->Speed = Speed;
}

// Its critical hits count, but show no mark.
void BulletM4A1::ReloadInfor(const CacheGunProfile& gun) { Damaged = gun.GetTrueDamage().damage; }

void BulletM4A1::Hit(Collider& other) {
  constexpr int kSkin = 2;
  fx().CreateFxBullet2(kSkin, object().position(), /*anim=*/1, 1, /*randomRotation=*/true);
  Hurt(other, EWeapon::M4A1);
  object().Switch(false);
}

}  // namespace game
