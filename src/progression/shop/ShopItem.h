#pragma once

#include <functional>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// The shop for boosters, grenades and fragments, as the popup manager knows it.
class ShopItem : public Component {
 public:
  bool isShow = false;

  virtual void Show(std::function<void()> hideCallback) = 0;
  virtual void Close() = 0;
};

}  // namespace game
