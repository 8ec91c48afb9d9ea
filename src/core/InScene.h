#pragma once

#include "core/Game.h"
#include "engine/World.h"

namespace game {

// Gives a component that stands once in a scene its `Instance()`: found on first use, absent where
// the scene has none, never created.
template <class T>
class InScene {
 public:
  static const Ref<T>& Instance() {
    static Ref<T> instance;
    if (!instance) instance = World::Current().FindFirst<T>();
    return instance;
  }
};

}  // namespace game
