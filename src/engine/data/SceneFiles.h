#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/World.h"

namespace engine {

// Builds scenes and templates from JSON files: "scenes/Menu.json",
// "templates/GameObject/Coin.json".
//
// A template file is one object, a scene file a list of them under "objects". An object holds
//   "name", "tag", "layer", "off": true, "at": [x, y], "turn": degrees, "scale": n or [x, y],
//   "outlives": true (scene changes), "template": "GameObject/Coin",
//   "children": [ objects ], "set": { "Child/Path": { changes inside the template } },
// and, under their class names, its components with the fields that differ from their defaults;
// a list gives it several of one class. References are paths: "Managers/HUD" from the top of the
// file, "." for the object itself, "./Muzzle" and "../Other" from it, null for none.
class SceneFiles : public SceneSource {
 public:
  // Told of a scene whose file, or a template in it, is damaged. Without it that is only logged.
  static inline void (*whenDamaged)(World& world, const std::string& file) = nullptr;

  explicit SceneFiles(std::shared_ptr<FileStore> content);
  bool Has(std::string_view scene) const override;
  std::vector<std::string> Names() const override { return names_; }
  float Prepare(std::string_view scene) override;
  void Build(World& world, std::string_view scene) override;

 private:
  std::string NameOf(std::string_view scene) const;  // capitals do not matter; empty: there is none

  const std::shared_ptr<FileStore> content_;
  std::vector<std::string> names_;  // "scenes/order.json" first, then the others by name
};

// Creates an object from the template at "templates/`path`.json". An unknown one is logged and
// gives an absent reference.
Ref<SceneObject> CreateFromTemplate(std::string_view path, Ref<SceneObject> parent = nullptr);

// A fresh copy, beside the original, of an object that came from a file. It has its authored
// values, and references inside it point into the copy.
Ref<SceneObject> Clone(const SceneObject& original);

template <class T>
Ref<T> Clone(const Ref<T>& original) {
  return Clone(original->object())->template Find<T>();
}

}  // namespace engine
