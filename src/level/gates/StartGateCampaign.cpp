#include "level/gates/StartGateCampaign.h"

#include <vector>

#include "enemies/BaseEnemy.h"
#include "engine/SceneObject.h"
#include "engine/camera/NumericBoundaries.h"
#include "engine/motion/Tween.h"
#include "gameplay/EGamePlay.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameStateManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/gates/GateCampaign.h"
#include "player/PlayerMain.h"

namespace game {

void StartGateCampaign::StartRun() {
  if (Gate->isStartRun || LocalSoldier().HP <= 0) return;
  GameManager& game = *GameManager::Instance();
  for (const Ref<BaseEnemy>& enemy : std::vector(game.ListEnemy))
    if (enemy) KillOutright(*enemy);
  Tween::CancelAllOf(LevelCamera().object());
  Boundaries().RightBoundary = RightBoundaryCameraStop;
  Gate->isStartRun = LocalSoldier().isAutoRun = true;
  game.StateManager->EState = EGamePlay::PAUSE;
  TakeControls();
}

}  // namespace game
