#pragma once

#include <string>
#include <vector>

namespace engine {
class FileStore;
}

namespace game {

// Everything that is wrong with the game's tables: file, row and what it should be. The files are
// those below assets/.
std::vector<std::string> CheckTables(const engine::FileStore& assets);

}  // namespace game
