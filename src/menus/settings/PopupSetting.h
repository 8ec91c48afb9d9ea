#pragma once

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// The settings of the game.
class PopupSetting : public Component {
 public:
  virtual void SetControl() = 0;  // names the chosen layout of the controls
};

}  // namespace game
