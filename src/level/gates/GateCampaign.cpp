/*
 * Leads the player from one part of the level to the next. StartRun takes the controls and
 * AfterUpdates then makes him run each frame, until ShowNewStart darkens the view. ChangePlace
 * does its work in the dark: it moves player and camera and builds the next part. When the view is
 * back, play goes on, either through a listener or directly.
 */
#include "level/gates/GateCampaign.h"

#include <utility>

#include "enemies/EnemyManager.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/camera/CameraRig.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/EGamePlay.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "gameplay/GameStateManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/scenery/MapGroup.h"
#include "level/scenery/MapPath2.h"
#include "level/scenery/ParallaxLayer.h"
#include "player/BaseCharactor.h"
#include "player/PlayerMain.h"
#include "player/PlayerMovement.h"
#include "player/PlayerSpine.h"

namespace game {

void GateCampaign::AtStart() {
  if (!mapGroup) mapGroup = MapGroup::Instance();
  if (pathMap.empty() || world().services.content->Exists("templates/" + pathMap + ".json")) return;
  Log::Error(object().Path(), ": there is no template ", pathMap);
  // An empty path makes BuildNextPart do nothing, so the gate still works with a part that stands
  // in the scene.
  pathMap.clear();
}

void GateCampaign::AfterUpdates() {
  if (isStartRun && GameState() == EGamePlay::PAUSE && !object().IsHeld())
    LocalSoldier().OnMovement(BaseCharactor::Right);
}

void GateCampaign::StartRun() {
  GameStateManager& state = *Game().StateManager;
  // A dead player, or a level that is over, must not be sent running.
  if (LocalSoldier().HP <= 0 || state.IsOver()) return;
  isStartRun = LocalSoldier().isAutoRun = true;
  state.LeadSoldier();
  TakeControls();
}

void GateCampaign::ShowNewStart() {
  // StopGateCampaign asks in every frame while the flag is set; clearing it first lets one run
  // start one fade.
  if (!std::exchange(isStartRun, false)) return;
  LevelCamera().isSkipNextCheckPoint = isSkipCheckpoint;
  LocalSoldier().isAutoRun = false;
  LevelCamera().FadeCameraFx([this] { ChangePlace(); },
                             [this] {
                               if (OnOpenNewMapEnded.HasListeners()) {
                                 OnOpenNewMapEnded();
                               } else {
                                 GoOnRunning();
                               }
                             });
}

void GateCampaign::ChangePlace() {
  CameraController& camera = LevelCamera();
  // Taken before the change, so the old part's backdrop is the one disabled below, even if a
  // listener sets another.
  const Ref<ParallaxLayer> backdrop = camera.parallaxLayer1;
  // Drops holds such as the one StartGateCampaign took, which would keep the view in the old part.
  camera.FreeView();
  camera.NewCheckpoint(/*isTween=*/false, 0);
  camera.posMaxCamera.x = posMaxCamera;
  LocalSoldier()._PlayerMovement->PlaceAt(RestartPos->position());
  // Otherwise his last grounded position would still lie in the old part.
  LocalSoldier().LastPosIsGrounded = RestartPos->position();
  BuildNextPart();
  LocalSoldier()._PlayerSpine->OnIdle(true);
  // Comes after the checkpoint, so that boundaries set by listeners such as SwitchDirectionCamera
  // replace the ones it opened, and before the camera cuts to its goal.
  OnOpenNewMapStarted();
  Game().StateManager->SetPreview();
  if (backdrop) backdrop->OnDisableBG();
  camera.rig->CutToGoal();
  camera.AfterUpdates();  // some enemies keep to the view that it finds
  // As at the beginning of a level, the first enemies stand there before it gets light.
  if (EnemyManager::Instance()) EnemyManager::Instance()->OnUpdate(kFrameTime);
}

void GateCampaign::BuildNextPart() {
  if (pathMap.empty()) return;
  const Ref<SceneObject> part =
      CreateFromTemplate(pathMap, tfParentPath2 ? tfParentPath2->parent() : nullptr);
  const Ref<MapPath2> path = part ? part->Find<MapPath2>() : nullptr;
  if (path && mapGroup)
    mapGroup->maps.insert(mapGroup->maps.end(), path->Maps.begin(), path->Maps.end());
}

}  // namespace game
