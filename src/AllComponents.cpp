#include "AllComponents.h"

#include "core/CoreComponents.h"
#include "core/Game.h"
#include "enemies/EnemyComponents.h"
#include "enemies/boxes/BoxComponents.h"
#include "engine/camera/CameraComponents.h"
#include "engine/draw/DrawComponents.h"
#include "engine/motion/MotionComponents.h"
#include "engine/physics/PhysicsComponents.h"
#include "engine/skeleton/SkeletonComponents.h"
#include "engine/sound/SoundComponents.h"
#include "engine/ui/UiComponents.h"
#include "fx/FxComponents.h"
#include "gameplay/GameplayComponents.h"
#include "level/LevelComponents.h"
#include "menus/cards/CardComponents.h"
#include "menus/character/CharacterComponents.h"
#include "menus/effects/MenuEffectComponents.h"
#include "menus/shell/ShellComponents.h"
#include "online/OnlineComponents.h"
#include "platform/rooms/RoomComponents.h"
#include "player/PlayerComponents.h"
#include "progression/ProgressionComponents.h"
#include "weapons/WeaponComponents.h"

namespace game {

void AddAllComponents() {
  AddCameraComponents();
  AddDrawComponents();
  AddMotionComponents();
  AddPhysicsComponents();
  AddSkeletonComponents();
  AddSoundComponents();
  AddUiComponents();
  platform::AddRoomComponents();

  AddBoxComponents();
  AddCardComponents();
  AddCharacterComponents();
  AddCoreComponents();
  AddEnemyComponents();
  AddFxComponents();
  AddGameplayComponents();
  AddLevelComponents();
  AddMenuEffectComponents();
  AddOnlineComponents();
  AddPlayerComponents();
  AddProgressionComponents();
  AddShellComponents();
  AddWeaponComponents();
}

}  // namespace game
