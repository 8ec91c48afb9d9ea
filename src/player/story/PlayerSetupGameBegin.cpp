/*
 * Plays the soldier's run into the level. OnRun places him at the start and raises a flag,
 * EachFrame steers him right while it is up, and the first KORRIN contact lowers it and reports
 * through the stored callback.
 */
#include "player/story/PlayerSetupGameBegin.h"

#include "core/data/TagString.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"

namespace game {

void PlayerSetupGameBegin::OnRun(Vec2 start, std::function<void()> OnEnded) {
  OnEnded_ = std::move(OnEnded);
  object().Switch(true);
  PlayerMain& player = LocalSoldier();
  player.object().SetPosition(start);
  player.isAutoRun = isReadyRun_ = true;
}

void PlayerSetupGameBegin::EachFrame() {
  if (isReadyRun_ && !object().IsHeld()) LocalSoldier().OnMovement(BaseCharactor::Right);
}

void PlayerSetupGameBegin::TriggerEntered(Collider& other) {
  if (!isReadyRun_ || other.object().tag != TagString::KORRIN) return;
  if (boxCurrent) boxCurrent->Switch(false);
  // Lowered before the callback, so a later contact returns early and the end is reported once per
  // run.
  LocalSoldier().isAutoRun = isReadyRun_ = false;
  OnEnded_();
}

}  // namespace game
