/*
 * Enters the component types of projectiles in the Catalogue, after letting AddGunComponents do
 * the same for the guns, so that one call covers both. The types are given as template arguments,
 * which is why their headers are gathered here.
 */
#include "weapons/WeaponComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/sound/SoundClip.h"
#include "weapons/guns/GunComponents.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletAnim.h"
#include "weapons/projectiles/BulletAnimExplosion.h"
#include "weapons/projectiles/BulletBeSung.h"
#include "weapons/projectiles/BulletCt.h"
#include "weapons/projectiles/BulletCt_UnitDamge.h"
#include "weapons/projectiles/BulletEnemy.h"
#include "weapons/projectiles/BulletEyeBot.h"
#include "weapons/projectiles/BulletFc.h"
#include "weapons/projectiles/BulletFcPath2.h"
#include "weapons/projectiles/BulletIce.h"
#include "weapons/projectiles/BulletLightning.h"
#include "weapons/projectiles/BulletM4A1.h"
#include "weapons/projectiles/BulletMGL140.h"
#include "weapons/projectiles/BulletMachine.h"
#include "weapons/projectiles/BulletManager.h"
#include "weapons/projectiles/BulletMiniBoss5_2.h"
#include "weapons/projectiles/BulletSniper.h"
#include "weapons/projectiles/BulletSpread.h"
#include "weapons/projectiles/BulletSungCoi.h"
#include "weapons/projectiles/BulletWithTail.h"
#include "weapons/projectiles/CustomBulletSpriteMaterial.h"
#include "weapons/projectiles/GrenadeBasic.h"
#include "weapons/projectiles/GrenadeFire.h"
#include "weapons/projectiles/GrenadeIce.h"
#include "weapons/projectiles/GrenadeSmoke.h"
#include "weapons/projectiles/RocketPlayer.h"
#include "weapons/unused/BulletTank.h"
#include "weapons/unused/CircleZigzag.h"
#include "weapons/unused/GrenadesAttack.h"

namespace game {

// A new projectile component must be named in one of these lists. The compiler does not notice if
// it is forgotten, since nothing here compares the lists with the headers above.
void AddWeaponComponents() {
  // Guns have a list of their own: a new gun is added there, the projectile that it fires here.
  AddGunComponents();
  Catalogue::Add<BulletCt, BulletCt_UnitDamge, BulletFc, BulletFcPath2, BulletMGL140,
                 CustomBulletSpriteMaterial>();
  // BulletScaleWithTexture has no include under its own name; its declaration comes in with one of
  // the other headers, so take care when removing an include whose type seems to be gone.
  Catalogue::Add<BombManager, BulletAnim, BulletAnimExplosion, BulletBeSung, BulletEnemy,
                 BulletEyeBot, BulletIce, BulletLightning, BulletM4A1, BulletMachine, BulletManager,
                 BulletMiniBoss5_2, BulletScaleWithTexture, BulletSniper, BulletSpread,
                 BulletSungCoi, BulletWithTail, GrenadeBasic, GrenadeFire, GrenadeIce, GrenadeSmoke,
                 RocketPlayer>();
  Catalogue::Add<BulletTank, CircleZigzag, GrenadesAttack>();
}

}  // namespace game
