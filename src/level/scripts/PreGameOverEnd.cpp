#include "level/scripts/PreGameOverEnd.h"

#include "core/data/TagString.h"
#include "engine/physics/Collider.h"
#include "level/scripts/PreGameOver.h"

namespace game {

void PreGameOverEnd::TriggerEntered(Collider& other) {
  if (isOnEnd || other.object().tag != TagString::KORRIN) return;
  isOnEnd = true;
  PreGameOver::Instance()->OnEnded();
  object().Switch(false);
}

}  // namespace game
