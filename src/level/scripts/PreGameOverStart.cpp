#include "level/scripts/PreGameOverStart.h"

#include "core/data/TagString.h"
#include "engine/physics/Collider.h"
#include "level/scripts/PreGameOver.h"

namespace game {

void PreGameOverStart::TriggerEntered(Collider& other) {
  if (other.object().tag != TagString::KORRIN) return;
  PreGameOver::Instance()->OnStarted();
  object().Switch(false);
}

}  // namespace game
