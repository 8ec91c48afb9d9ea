#include "core/CoreComponents.h"

#include "core/ClearEffectAnim.h"
#include "core/CloseGameObject.h"
#include "core/DisableForSeconds.h"
#include "core/DontDestroyGameObject.h"
#include "core/EventManager.h"
#include "core/FactoryObject.h"
#include "core/FillSizeCamera.h"
#include "core/IgnoreUiRaycastWhenInactive.h"
#include "core/Line.h"
#include "core/Loading.h"
#include "core/PreSplassScreen.h"
#include "core/RendererFollowRectTransform.h"
#include "core/RotateObject.h"
#include "core/SplashScreen.h"
#include "core/TrackingTarget.h"
#include "core/data/SpriteBoss.h"
#include "core/data/Vector2Json.h"
#include "core/persistence/SaveNotice.h"
#include "engine/data/Catalogue.h"

namespace game {

void AddCoreComponents() {
  Catalogue::Add<ClearEffectAnim, DisableForSeconds, DontDestroyGameObject, EventManager,
                 FactoryObject, FillSizeCamera, Loading, PreSplassScreen, RotateObject, SaveNotice,
                 SplashScreen, TrackingTarget>();
  Catalogue::Add<CloseGameObject, IgnoreUiRaycastWhenInactive, Line, RendererFollowRectTransform,
                 Vector2Json>();
  Catalogue::Add<SpriteBoss>();
}

}  // namespace game
