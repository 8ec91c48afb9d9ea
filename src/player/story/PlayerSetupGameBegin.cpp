#include "player/story/PlayerSetupGameBegin.h"

#include "core/data/TagString.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameManager.h"
#include "player/PlayerMain.h"

namespace game {

void PlayerSetupGameBegin::OnRun(Vec2 start, std::function<void()> OnEnded) {
  OnEnded_ = std::move(OnEnded);
  object().Switch(true);
  PlayerMain& player = *Game().player;
  player.object().SetPosition(start);
  player.isAutoRun = isReadyRun_ = true;
}

void PlayerSetupGameBegin::EachFrame() {
  if (isReadyRun_ && !object().IsHeld()) Game().player->OnMovement(BaseCharactor::Right);
}

void PlayerSetupGameBegin::TriggerEntered(Collider& other) {
  if (!isReadyRun_ || other.object().tag != TagString::KORRIN) return;
  if (boxCurrent) boxCurrent->Switch(false);
  Game().player->isAutoRun = isReadyRun_ = false;
  OnEnded_();
}

}  // namespace game
