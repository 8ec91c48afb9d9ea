/*
 * Enters the unlock effect and the weapon form in the Catalogue; a component not named in the call
 * is not added by this function.
 */
#include "menus/weapons/WeaponFormComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/sound/SoundClip.h"
#include "menus/effects/EffectUnlock.h"
#include "menus/effects/EffectUpgrade.h"
#include "menus/growth/GrowthButtons.h"
#include "menus/growth/RankUpPanel.h"
#include "menus/growth/UpgradePanel.h"
#include "menus/preview/PreviewWeapon.h"
#include "menus/weapons/FormWeapon2.h"

namespace game {

void AddWeaponFormComponents() { Catalogue::Add<EffectUnlock, FormWeapon2>(); }

}  // namespace game
