/*
 * Runs a short scene when its zone is entered: objects slide in while the player has no controls,
 * and a cinematic plays if there is one. The controls come back through Reset, not when the slide
 * ends.
 */
#include "level/camera/ObjectMove.h"

#include <utility>

#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/motion/Tween.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameStateManager.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"

namespace game::Zandor {

void ObjectMove::WhenSwitchedOn() {
  triggerCamera->entered.Replace(this, [this] { Begin(); });
}

void ObjectMove::Begin() {
  // Nothing here clears isRunning again, so later entries do nothing.
  if (std::exchange(isRunning, true)) return;
  if (objNextRevival) objNextRevival->Switch(false);
  for (const Ref<SceneObject>& thing : objectsMove) SlideIn(*thing);
  TakeControls();
  if (!camera2DCinematics) return;
  Game().StateManager->SetPreview();
  camera2DCinematics->Play();
}

void ObjectMove::SlideIn(SceneObject& thing) {
  constexpr float kViewWidth = 12.8f;
  const Vec2 place = thing.position();
  // With an offsetDistance of 2 the thing starts 25.6 units to the right of its place.
  thing.SetPosition(place + Vec2{kViewWidth * offsetDistance, 0});
  thing.Switch(true);
  // The reference is copied into the callback, which thus needs nothing from this component when
  // the slide ends.
  Tween::MoveX(thing, place.x, duration).Then([revival = objNextRevival] {
    if (revival) revival->Switch(true);
  });
}

void ObjectMove::Reset() {
  GoOnRunning();
  LocalSoldier()._PlayerSpine->OnIdle(true);
}

}  // namespace game::Zandor
