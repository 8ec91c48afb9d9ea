#pragma once

#include <string>

#include "core/Game.h"
#include "engine/World.h"

namespace game {

// The registered component while it lives; else the first active one of the scene; else a new one
// on an object of its own.
template <class T>
T& FindOrCreate(Ref<T>& registered, const std::string& nameIfCreated) {
  if (!registered) registered = World::Current().FindFirst<T>();
  if (!registered) registered = World::Current().Create(nameIfCreated).template Add<T>();
  return *registered;
}

}  // namespace game
