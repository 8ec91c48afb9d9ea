/*
 * A DirectBullet at half damage, with its look chosen by rank.
 */
#include "weapons/projectiles/BulletMachine.h"

#include "weapons/guns/CacheGunProfile.h"

namespace game {

void BulletMachine::ReloadInfor(const CacheGunProfile& gun) {
  // The base goes first, so that the halving works on this gun's damage.
  DirectBullet::ReloadInfor(gun);
  Damaged *= 0.5f;
}

int BulletMachine::Look(const CacheGunProfile& gun) const { return gun.RankUpgrade(); }

void BulletMachine::Hit(Collider& other) { Strike(other, EWeapon::MACHINE, object().position()); }

}  // namespace game
