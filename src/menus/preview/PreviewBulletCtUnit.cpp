/*
 * Reports the first hit of a ball to its shell through the callback given to Init, then stays off
 * until it is armed again.
 */
#include "menus/preview/PreviewBulletCtUnit.h"

#include "core/data/TagString.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"

namespace game {

void PreviewBulletCtUnit::Init(Attack attackCallback, bool isMainUnit) {
  attackAction = std::move(attackCallback);
  isMain = isMainUnit;
  object().Switch(true);
  isInit = true;
}

void PreviewBulletCtUnit::TriggerEntered(Collider& other) {
  const std::string& tag = other.object().tag;
  if (tag == TagString::OBSTACLE || tag == TagString::KORRIN) return;
  // Comes before the callback: switching off clears isInit, which the shell checks there to see
  // whether balls remain.
  object().Switch(false);
  attackAction(object().position(), isMain);
}

// Also with its shell: the next shot may have fewer balls.
void PreviewBulletCtUnit::WhenSwitchedOff() {
  isInit = false;
  object().Switch(false);
}

}  // namespace game
