#pragma once

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// The script of the tutorial level.
class TutorialGamePlay : public Component {
 public:
  int Step = 0;
  virtual void CreateCharacter() = 0;
  virtual void OnReady() = 0;  // the soldier has landed
};

}  // namespace game
