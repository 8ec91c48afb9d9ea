/*
 * Makes the component types of the play scene known to the engine's catalogue in a single call. It
 * keeps no state of its own; the work is done by the template Catalogue::Add, which takes the
 * types as arguments.
 */
#include "gameplay/GameplayComponents.h"

#include "bosses/BossManager.h"
#include "engine/data/Catalogue.h"
#include "engine/ui/Canvas.h"
#include "fx/AudioManager.h"
#include "fx/FxManager.h"
#include "gameplay/CardInforResult.h"
#include "gameplay/Combo.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/GoGoController.h"
#include "gameplay/HUDManager.h"
#include "gameplay/InPlaceOf.h"
#include "gameplay/ShowGoldUI.h"
#include "gameplay/ShowInforMission.h"
#include "gameplay/TopUIGamePlay.h"
#include "gameplay/UILoadingGamePlay.h"
#include "gameplay/UIMiniMap.h"
#include "gameplay/UIShowInforManager.h"
#include "gameplay/result/InforGamePlay.h"
#include "gameplay/result/PopupRescue.h"
#include "gameplay/result/PopupWinLost.h"
#include "gameplay/result/ResultOffers.h"
#include "gameplay/tutorial/TutorialGamePlay.h"
#include "gameplay/unused/UITimeCountdown.h"
#include "level/pickups/CoinManager.h"
#include "level/pickups/GiftsManager.h"
#include "player/SkillManager.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

void AddGameplayComponents() {
  // The types are named one by one, so a new component of this folder has to be added here, with
  // its header above, to be registered by this call.
  Catalogue::Add<CardBase, CardInforResult, Combo, GameManager, GameStateManager, GoGoController,
                 HUDManager, InPlaceOf, InforGamePlay, PopupRescue, PopupWinLost, ResultOffers,
                 ShowGoldUI, ShowInforMission, TopUIGamePlay, UIMiniMap, UIShowInforManager,
                 UITimeCountdown>();
  // A call of its own, made after the types above have been added.
  Catalogue::Add<UILoadingGamePlay>();
}

}  // namespace game
