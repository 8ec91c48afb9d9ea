#include "core/CoreComponents.h"

#include "core/ClearEffectAnim.h"
#include "core/DisableForSeconds.h"
#include "core/EventManager.h"
#include "core/FactoryObject.h"
#include "core/FillSizeCamera.h"
#include "core/Loading.h"
#include "core/RotateObject.h"
#include "core/TrackingTarget.h"
#include "engine/data/Catalogue.h"

namespace game {

void AddCoreComponents() {
  Catalogue::Add<ClearEffectAnim, DisableForSeconds, EventManager, FactoryObject, FillSizeCamera,
                 Loading, RotateObject, TrackingTarget>();
}

}  // namespace game
