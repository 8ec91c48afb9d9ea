/*
 * Kills whatever has health and enters its trigger, except players and bosses, once play has
 * begun.
 */
#include "level/scenery/ClearCharacter.h"

#include "core/data/TagString.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "gameplay/EGamePlay.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"

namespace game {

void ClearCharacter::AfterUpdates() {
  // Only the height follows the camera; x stays as placed.
  if (isFlowCamera) object().SetPosition({object().position().x, LevelCamera().BottomCamera()});
}

void ClearCharacter::TriggerEntered(Collider& other) {
  if (TagOf(other) == TagString::KORRIN || TagOf(other) == TagString::BOSS) return;
  if (GameState() == EGamePlay::NONE || GameState() == EGamePlay::BEGIN) return;
  // The collider may belong to a part, so the health is looked up through its owner.
  if (const Ref<IHealth> victim = FindOwner<IHealth>(other)) KillOutright(*victim);
}

}  // namespace game
