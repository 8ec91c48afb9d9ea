/*
 * Passes on that a collider has entered only if it belongs to the local player's soldier; other
 * players' soldiers do not set it off.
 */
#include "level/scripts/BaseTrigger.h"

#include "enemies/Owner.h"
#include "player/PlayerMain.h"

namespace game {

void BaseTrigger::HideArrow() {
  if (const Ref<SceneObject> arrow = object().Child("Arrow")) arrow->Switch(false);
}

void BaseTrigger::TriggerEntered(Collider& other) {
  const Ref<PlayerMain> soldier = FindOwner<PlayerMain>(other);
  if (soldier && soldier->IsLocal()) OnEnteredTrigger();
}

}  // namespace game
