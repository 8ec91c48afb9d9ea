#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <typeindex>
#include <utility>
#include <vector>

#include "engine/Log.h"
#include "engine/Ref.h"

namespace engine {

class World;

// Shared, read-only content: a sprite, a sound, a skeleton, a table. Using an absent one throws.
template <class T>
class Asset : public std::shared_ptr<const T> {
 public:
  using std::shared_ptr<const T>::shared_ptr;
  Asset() = default;
  Asset(std::shared_ptr<const T> content) : std::shared_ptr<const T>(std::move(content)) {}

  const T& operator*() const {
    if (const T* content = this->get()) return *content;
    throw AbsentReference(typeid(Asset));
  }
  const T* operator->() const { return &**this; }
};

// Content by path, without extension, and by type. A type T is loaded by
//   static Asset<T> T::Load(World& world, const std::string& path);
// which returns nothing when there is no such content.
class Resources {
 public:
  explicit Resources(World& world) : world_(world) {}

  // The same asset for every caller. A missing one is named in the log, once a scene.
  template <class T>
  Asset<T> Load(std::string_view path) {
    const auto load = [](World& world, const std::string& path) -> std::shared_ptr<const void> {
      return Asset<T>(T::Load(world, path));
    };
    return std::static_pointer_cast<const T>(Load(typeid(T), path, load));
  }
  // All that is there of type T.
  template <class T, class Visit>
  void ForEach(const Visit& visit) const {
    for (const auto& [key, entry] : cache_)
      if (key.first == typeid(T) && entry.content)
        visit(*static_cast<const T*>(entry.content.get()));
  }
  int loads() const { return loads_; }  // of whatever type, so far
  void Forget();
  // Before every new scene: lets go of what nobody holds. What failed to load, or lacks a part, is
  // tried again from now on.
  void Tidy();
  // The paths of what was there since then, but damaged; the first one first.
  const std::vector<std::string>& failures() const { return failures_; }

 private:
  using Loader = std::shared_ptr<const void> (*)(World&, const std::string&);
  struct Entry {
    std::shared_ptr<const void> content;
    bool isWhole = true;
  };

  std::shared_ptr<const void> Load(const std::type_info& type, std::string_view path, Loader load);

  World& world_;
  std::map<std::pair<std::type_index, std::string>, Entry> cache_;
  std::vector<std::string> failures_;
  int flawsMet_ = 0;
  int loads_ = 0;
};

}  // namespace engine
