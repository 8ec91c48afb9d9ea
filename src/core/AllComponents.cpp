/*
 * Gathers the registration of components into one call. It adds no type itself but calls one
 * function for each area, first those of the engine and then those of the game. An area with a new
 * registration function needs its call in this list as well.
 */
#include "core/AllComponents.h"

#include "core/CoreComponents.h"
#include "core/Game.h"
#include "engine/camera/CameraComponents.h"
#include "engine/draw/DrawComponents.h"
#include "engine/motion/MotionComponents.h"
#include "engine/physics/PhysicsComponents.h"
#include "engine/skeleton/SkeletonComponents.h"
#include "engine/sound/SoundComponents.h"
#include "engine/ui/UiComponents.h"
#include "fx/FxComponents.h"
#include "online/OnlineComponents.h"
#include "progression/ProgressionComponents.h"
#include "tools/ToolComponents.h"

namespace game {

void AddAllComponents() {
  AddCameraComponents();
  AddDrawComponents();
  AddMotionComponents();
  AddPhysicsComponents();
  AddSkeletonComponents();
  AddSoundComponents();
  AddUiComponents();

  AddCoreComponents();
  AddFxComponents();
  AddOnlineComponents();
  AddProgressionComponents();
  AddToolComponents();
}

}  // namespace game
