/*
 * Sets up a boss fight in steps spread over several frames. AtCreation makes sure that the mode is
 * boss mode and starts the routine, which loads the data, creates the arena of the current boss,
 * applies its settings, waits for the player and then brings in the boss. The map is kept in a
 * field, from which the later steps read.
 */
#include "level/boss_mode/BossModeManager.h"

#include "bosses/BossKinds.h"
#include "bosses/BossManager.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/data/SceneFiles.h"
#include "fx/AudioManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/boss_mode/BossModeMap.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "level/scenery/ParallaxLayer.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

template <class T>
Ref<T> Create(std::string_view path) {
  const Ref<SceneObject> object = CreateFromTemplate(path);
  return object ? object->Find<T>() : nullptr;
}

}  // namespace

// It stands first in its scene, so that the scene is one of boss mode even when started by itself.
void BossModeManager::AtCreation() {
  GameMode& mode = GameMode::Instance();
  // The default boss is taken just when the mode is another one, so a choice made before the scene
  // started is kept.
  if (mode.modePlay != GameMode::Boss_Mode) mode.PlayBoss(EBoss::Ultron, mode.modeBossMode);
  Load();
}

Routine BossModeManager::LoadMap() {
  co_await NextFrame();
  DataLoader::LoadDataBossMode();
  BossManager& bosses = *Game().bossManager;
  const BossKind* kind = FindBossKind(ProfileManager::bossCurrent);
  map = kind ? Create<BossModeMap>(Text("BossMode/Maps/Map_Boss_", kind->Title())) : nullptr;
  // An unknown boss and a missing arena both end here, so ApplyMap can rely on a map.
  if (!map) {
    bosses.CallOff("there is no arena");
    co_return;
  }
  ApplyMap();
  co_await Until([] { return static_cast<bool>(Game().player); });
  bosses.Boss = Create<BaseBoss>(Text("GameObject/", kind->name));
  if (bosses.Boss) bosses.Boss->object().SetPosition(map->objBoss->position());
  bosses.CreateBoss();
}

void BossModeManager::ApplyMap() const {
  CameraController& camera = LevelCamera();
  camera.parallaxLayer1 = map->parallaxLayer;
  const auto [top, bottom, left, right] = map->startBoundary;
  Arena::Show({(left + right) / 2, bottom}, map->cameraStartSize);
  // Must follow Arena::Show, which sets top and bottom itself. The bottom stays as Show left it,
  // and the higher top wins: with 7.2 from Show, a map's 5 changes nothing.
  camera.SetBoundaries({.left = left, .right = right, .top = std::max(camera.TopCamera(), top)});
  Game().audioManager->AudioBGCurrent = map->soundBG;
  PlayerManagerStory& story = *PlayerManagerStory::Instance();
  story.typeBegin = map->playerTypeBegin;
  story.posPlayerStart = map->tfCreatePointPlayer->position();
}

}  // namespace game
