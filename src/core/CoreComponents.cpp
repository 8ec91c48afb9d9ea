/*
 * Registers the components of the core with the catalogue, so that AddAllComponents needs only one
 * call for them. The types are handed over as template arguments in three groups.
 */
#include "core/CoreComponents.h"

#include "core/EventManager.h"
#include "core/FactoryObject.h"
#include "core/Loading.h"
#include "core/PreSplassScreen.h"
#include "core/RotateObject.h"
#include "core/SplashScreen.h"
#include "core/TrackingTarget.h"
#include "core/data/SpriteBoss.h"
#include "core/persistence/SaveNotice.h"
#include "core/unused/ClearEffectAnim.h"
#include "core/unused/CloseGameObject.h"
#include "core/unused/DisableForSeconds.h"
#include "core/unused/DontDestroyGameObject.h"
#include "core/unused/FillSizeCamera.h"
#include "core/unused/IgnoreUiRaycastWhenInactive.h"
#include "core/unused/Line.h"
#include "core/unused/RendererFollowRectTransform.h"
#include "core/unused/Vector2Json.h"
#include "engine/data/Catalogue.h"

namespace game {

void AddCoreComponents() {
  // A new component needs its header included above and its name in one of these lists; without
  // the name it is not registered here.
  Catalogue::Add<ClearEffectAnim, DisableForSeconds, DontDestroyGameObject, EventManager,
                 FactoryObject, FillSizeCamera, Loading, PreSplassScreen, RotateObject, SaveNotice,
                 SplashScreen, TrackingTarget>();
  Catalogue::Add<CloseGameObject, IgnoreUiRaycastWhenInactive, Line, RendererFollowRectTransform,
                 Vector2Json>();
  Catalogue::Add<SpriteBoss>();
}

}  // namespace game
