#pragma once

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

// The click of buttons in menus.
class AudioClick : public Component, public InScene<AudioClick> {
 public:
  void OnClick();
};

}  // namespace game
