/*
 * Passes one jump to the first collider's object with a PlayerMain, switching itself off
 * beforehand; other objects leave it waiting.
 */
#include "player/unused/PlayerSetupGameOverJump.h"

#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"

namespace game {

void PlayerSetupGameOverJump::TriggerEntered(Collider& other) {
  const Ref<PlayerMain> player = other.object().Find<PlayerMain>();
  if (!player) return;
  object().Switch(false);
  player->_PlayerInput->OnJump(true);
}

}  // namespace game
