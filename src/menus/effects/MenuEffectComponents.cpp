/*
 * Registers the small effects of the menus with the catalogue in a single call, including the
 * three whose headers lie in the folder of unused ones.
 */
#include "menus/effects/MenuEffectComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/sound/SoundClip.h"
#include "menus/effects/EffGunShop.h"
#include "menus/effects/EffSelectLevel.h"
#include "menus/effects/EffectUpgrade.h"
#include "menus/unused/EfButtonTap.h"
#include "menus/unused/EffMissionText.h"
#include "menus/unused/EffUIButton.h"

namespace game {

void AddMenuEffectComponents() {
  Catalogue::Add<EfButtonTap, EffectUpgrade, EffGunShop, EffMissionText, EffSelectLevel,
                 EffUIButton>();
}

}  // namespace game
