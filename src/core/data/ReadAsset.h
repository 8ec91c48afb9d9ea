#pragma once

#include <memory>
#include <string>

#include "core/Game.h"
#include "engine/World.h"
#include "engine/data/Fields.h"

namespace game {

// A described record from the content; absent when there is no such file.
template <class T>
Asset<T> ReadAsset(const World& world, const std::string& file) {
  const auto text = world.services.content->Read(file);
  return text ? std::make_shared<const T>(ReadRecord<T>(*text, file)) : nullptr;
}

}  // namespace game
