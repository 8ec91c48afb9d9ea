#pragma once

#include <string_view>
#include <vector>

#include "core/Game.h"
#include "engine/World.h"

namespace game {

// Finds the earlier text passes by the names of their classes, so that nobody needs to include
// them.
struct OldSystems {
  using Names = std::vector<std::string_view>;
  enum class Match { Whole, Fragment };

  static Names With(Names some, const Names& more);
  static Names Managers();
  static Names Monitors();

  static std::vector<Ref<Component>> Components(const Names& names, Match match = Match::Whole,
                                                SceneObject::Reach reach = SceneObject::Reach::All);
  static std::vector<Ref<SceneObject>> Objects(const Names& fragments, SceneObject::Reach reach);
  // An object whose name says that it is only there for the component goes too.
  static void SwitchOff(const Ref<Component>& component);
};

}  // namespace game
