/*
 * Runs the registration functions of the engine, the platform's rooms and the game's folders one
 * after another, so that a single call makes their component classes known to scene files. A
 * folder takes part through two entries here, its header above and its call below. With the header
 * alone the program still builds, but that folder's classes are not registered from here.
 */
#include "AllComponents.h"

#include "bosses/BossComponents.h"
#include "core/CoreComponents.h"
#include "core/Game.h"
#include "core/SceneFailure.h"
#include "enemies/EnemyComponents.h"
#include "enemies/boxes/BoxComponents.h"
#include "enemies/roster/creatures/CreatureComponents.h"
#include "enemies/roster/infantry/InfantryComponents.h"
#include "enemies/roster/turrets/TurretComponents.h"
#include "enemies/waves/WaveComponents.h"
#include "engine/camera/CameraComponents.h"
#include "engine/data/SceneFiles.h"
#include "engine/draw/DrawComponents.h"
#include "engine/motion/MotionComponents.h"
#include "engine/physics/PhysicsComponents.h"
#include "engine/skeleton/SkeletonComponents.h"
#include "engine/sound/SoundComponents.h"
#include "engine/ui/UiComponents.h"
#include "fx/FxComponents.h"
#include "gameplay/GameplayComponents.h"
#include "gameplay/tutorial/TutorialComponents.h"
#include "level/LevelComponents.h"
#include "menus/boss_mode/BossModeComponents.h"
#include "menus/cards/CardComponents.h"
#include "menus/character/CharacterComponents.h"
#include "menus/demos/DemoComponents.h"
#include "menus/effects/MenuEffectComponents.h"
#include "menus/growth/GrowthComponents.h"
#include "menus/preview/PreviewComponents.h"
#include "menus/settings/SettingComponents.h"
#include "menus/shell/ShellComponents.h"
#include "menus/weapons/WeaponFormComponents.h"
#include "multiplayer/MultiplayerComponents.h"
#include "online/OnlineComponents.h"
#include "online/adverts/AdvertComponents.h"
#include "platform/rooms/RoomComponents.h"
#include "player/PlayerComponents.h"
#include "player/controls/editor/ControlEditorComponents.h"
#include "player/support/SupportComponents.h"
#include "progression/daily/DailyComponents.h"
#include "progression/popups/PopupComponents.h"
#include "progression/quests/QuestComponents.h"
#include "progression/rewards/RewardComponents.h"
#include "progression/shop/ShopComponents.h"
#include "rtl_text/TextComponents.h"
#include "tools/TestComponents.h"
#include "weapons/WeaponComponents.h"

namespace game {

void AddAllComponents() {
  // The hook is set before any class is registered, so a scene file found damaged from here on is
  // reported through SceneFailure. It is a static member, so one assignment serves the whole
  // program.
  SceneFiles::whenDamaged = SceneFailure::ReportFile;
  // The engine's own groups come first: camera, drawing, motion, physics, skeletons, sound and
  // user interface.
  AddCameraComponents();
  AddDrawComponents();
  AddMotionComponents();
  AddPhysicsComponents();
  AddSkeletonComponents();
  AddSoundComponents();
  AddUiComponents();
  // Rooms live in namespace `platform`, so this call has to be qualified, unlike its neighbours.
  platform::AddRoomComponents();

  // From here on come the groups of the game itself.
  AddBoxComponents();
  AddCardComponents();
  AddCharacterComponents();
  AddBossComponents();
  AddCoreComponents();
  AddTextComponents();
  AddCreatureComponents();
  AddEnemyComponents();
  AddWaveComponents();
  AddInfantryComponents();
  // Not the same as AddWeaponFormComponents further down; both calls are needed.
  AddFormComponents();
  AddFxComponents();
  AddGameplayComponents();
  AddTutorialComponents();
  AddBossModeComponents();
  AddLevelComponents();
  AddMenuEffectComponents();
  AddGrowthComponents();
  AddPreviewComponents();
  AddDemoComponents();
  AddWeaponFormComponents();
  AddMultiplayerComponents();
  AddOnlineComponents();
  AddPlayerComponents();
  AddShellComponents();
  AddPopupComponents();
  AddRewardComponents();
  AddDailyComponents();
  AddQuestComponents();
  AddShopComponents();
  AddSettingComponents();
  AddControlEditorComponents();
  AddAdvertComponents();
  AddSupportComponents();
  // Registered without any condition, in every build that contains this function, so scenes may
  // use the test classes like the others.
  AddTestComponents();
  AddTurretComponents();
  AddWeaponComponents();
}

}  // namespace game
