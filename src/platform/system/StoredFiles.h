#pragma once

#include <string>
#include <vector>

#include "engine/FileStore.h"

namespace platform {

// Where other programs find a file of a store. One in memory has only its name.
std::string FullPath(const engine::FileStore& store, const std::string& file);
std::vector<std::string> FilesAtTop(const engine::FileStore& store);  // in no folder of it
// The name must be the game's own, never one from outside.
void RemoveFile(engine::FileStore& store, const std::string& file);

}  // namespace platform
