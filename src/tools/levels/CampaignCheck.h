#pragma once

#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/FileStore.h"

namespace game {

// The enemies, bosses, traps, props, lifts, gates and scripts that no level of the campaign holds.
// It reads the levels' files and the templates that they name, and builds nothing.
std::vector<std::string> UnusedInCampaign(const FileStore& content);

}  // namespace game
