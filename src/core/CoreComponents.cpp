#include "core/CoreComponents.h"

#include "core/ClearEffectAnim.h"
#include "core/DisableForSeconds.h"
#include "core/DontDestroyGameObject.h"
#include "core/EventManager.h"
#include "core/FactoryObject.h"
#include "core/FillSizeCamera.h"
#include "core/Loading.h"
#include "core/PreSplassScreen.h"
#include "core/RotateObject.h"
#include "core/SplashScreen.h"
#include "core/TrackingTarget.h"
#include "engine/data/Catalogue.h"

namespace game {

void AddCoreComponents() {
  Catalogue::Add<ClearEffectAnim, DisableForSeconds, DontDestroyGameObject, EventManager,
                 FactoryObject, FillSizeCamera, Loading, PreSplassScreen, RotateObject,
                 SplashScreen, TrackingTarget>();
}

}  // namespace game
