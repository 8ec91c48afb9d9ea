/*
 * Registers the component types of the cards with the Catalogue, in two calls: one for the cards
 * and the gauge, one for the level card and the zoom types. A type's full header has to be
 * included to be named here.
 */
#include "menus/cards/CardComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/sound/SoundClip.h"
#include "menus/cards/CardAttributeWeapon.h"
#include "menus/cards/CardBossMode.h"
#include "menus/cards/CardChar.h"
#include "menus/cards/CardPvp.h"
#include "menus/cards/CardReward.h"
#include "menus/cards/CardWeapon.h"
#include "menus/cards/PowerGauge.h"
#include "menus/unused/CardSkill.h"
#include "menus/unused/UILevelCard.h"
#include "menus/unused/ZoomScrollCtl.h"

namespace game {

void AddCardComponents() {
  Catalogue::Add<CardAttributeWeapon, CardBossMode, CardChar, CardPvp, CardReward, CardSkill,
                 CardWeapon, PowerGauge>();
  Catalogue::Add<UILevelCard, ZoomNode, ZoomScrollCtl>();
}

}  // namespace game
