#pragma once

#include <filesystem>
#include <functional>
#include <string>
#include <vector>

#include "core/Game.h"

namespace game {

// One picture, or a few that are taken in one go. Throws where one shows a fault.
struct Sitting {
  std::string name;
  std::function<void(const std::filesystem::path& folder)> take;
};

// Several processes share its sittings, so none may rely on another.
using Album = std::vector<Sitting>;

}  // namespace game
