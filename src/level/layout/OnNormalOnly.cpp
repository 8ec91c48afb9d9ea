/*
 * Switches its object off at creation in any mode but GameMode::NORMAL.
 */
#include "level/layout/OnNormalOnly.h"

#include "engine/SceneObject.h"
#include "gameplay/GameMode.h"

namespace game {

void OnNormalOnly::AtCreation() {
  if (GameMode::Instance().MODE != GameMode::NORMAL) object().Switch(false);
}

}  // namespace game
