#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <typeindex>
#include <utility>

#include "engine/Log.h"

namespace engine {

class World;

// Shared, read-only content: a sprite, a sound, a skeleton, a table.
template <class T>
using Asset = std::shared_ptr<const T>;

// Content by path, without extension, and by type. A type T is loaded by
//   static Asset<T> T::Load(World& world, const std::string& path);
// which returns nothing when there is no such content.
class Resources {
 public:
  explicit Resources(World& world) : world_(world) {}

  // The same asset for every caller; a missing one is named in the log, once.
  template <class T>
  Asset<T> Load(std::string_view path) {
    const auto [entry, isNew] =
        cache_.try_emplace({std::type_index(typeid(T)), std::string(path)});
    if (isNew) {
      Asset<T> asset;
      Guarded(path, [&] { asset = T::Load(world_, std::string(path)); });
      if (!asset) Log::Error("there is no ", TypeName(typeid(T)), " \"", path, "\"");
      entry->second = asset;
    }
    return std::static_pointer_cast<const T>(entry->second);
  }
  void Forget() { cache_.clear(); }

 private:
  World& world_;
  std::map<std::pair<std::type_index, std::string>, std::shared_ptr<const void>> cache_;
};

}  // namespace engine
