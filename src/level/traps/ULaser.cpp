/*
 * Switches a beam off and on by a timer that starts after a warm-up and runs only while the object
 * is in view and the game runs.
 */
#include "level/traps/ULaser.h"

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"

namespace game {

void ULaser::AtStart() {
  constexpr float kWarmUp = 2;  // s
  objLaser->Switch(false);
  After(kWarmUp, [this] { isInit = true; });
}

void ULaser::AfterUpdates() {
  if (!isInit) return;
  const bool works = LevelCamera().IsInView(object()) && IsGameRunning();
  if (objSprite) objSprite->Switch(works);
  // Out of view the count is kept, so the step resumes where it stopped.
  if (works && (Time_Reload += FrameTime()) >= (Step == 0 ? TimeActive : TimeDisActive)) {
    Time_Reload = 0;
    Step = 1 - Step;
  }
  objLaser->Switch(works && Step == 1);
}

}  // namespace game
