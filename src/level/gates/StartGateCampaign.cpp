#include "level/gates/StartGateCampaign.h"

#include <vector>

#include "enemies/BaseEnemy.h"
#include "engine/SceneObject.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/gates/GateCampaign.h"

namespace game {

// He may run already, from a barrier that he has blown up; the view must still make way.
void StartGateCampaign::EachFrame() {
  if (!(IsGameRunning() || Gate->isStartRun) || !IsBeyond(*triggerZone)) return;
  Switch(false);
  for (const Ref<BaseEnemy>& enemy : std::vector(Game().ListEnemy))
    if (enemy) KillOutright(*enemy);
  hold_ = LevelCamera().HoldView({.right = RightBoundaryCameraStop});
  Gate->StartRun();
}

}  // namespace game
