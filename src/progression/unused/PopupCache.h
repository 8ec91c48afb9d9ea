#pragma once

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

enum class EPopup { READY, PAUSE, WIN, LOSE, SHOP, INAPP, DIALOG };

// A popup that is kept for its next showing.
struct PopupCache {
  EPopup ePopup{};
  Ref<SceneObject> objPopup;
};

}  // namespace game
