/*
 * Registers the component types of the weapon preview with the Catalogue in a single call.
 */
#include "menus/preview/PreviewComponents.h"

#include "engine/data/Catalogue.h"
#include "fx/LightningBoltScript.h"
#include "menus/preview/PreviewBullet.h"
#include "menus/preview/PreviewBulletCt.h"
#include "menus/preview/PreviewBulletFc.h"
#include "menus/preview/PreviewEffect.h"
#include "menus/preview/PreviewEnemy.h"
#include "menus/preview/PreviewGrenade.h"
#include "menus/preview/PreviewKorrin.h"
#include "menus/preview/PreviewWeapon.h"

namespace game {

void AddPreviewComponents() {
  Catalogue::Add<PreviewWeapon, PreviewKorrin, PreviewEnemy, PreviewEffect>();
  // PreviewBulletCtUnit has no include of its own here; its header comes in through
  // PreviewBulletCt.h.
  Catalogue::Add<PreviewBullet, PreviewBulletCt, PreviewBulletCtUnit, PreviewBulletFc,
                 PreviewGrenade>();
}

}  // namespace game
