/*
 * Reaches past the common interface of a file store for what differs between a folder on disk and
 * a map in memory, by asking for the concrete type. For a store of another type, FullPath gives
 * the bare name and RemoveFile does nothing.
 */
#include "platform/system/StoredFiles.h"

#include <filesystem>

namespace platform {

std::string FullPath(const engine::FileStore& store, const std::string& file) {
  const auto* disk = dynamic_cast<const engine::DiskFiles*>(&store);
  return disk ? (disk->root / file).string() : file;
}

void RemoveFile(engine::FileStore& store, const std::string& file) {
  // With this, a removal that fails doesn't throw.
  std::error_code ignored;
  if (auto* disk = dynamic_cast<engine::DiskFiles*>(&store))
    std::filesystem::remove(disk->root / file, ignored);
  if (auto* memory = dynamic_cast<engine::MemoryFiles*>(&store)) memory->files.erase(file);
}

std::vector<std::string> FilesAtTop(const engine::FileStore& store) {
  std::vector<std::string> files = store.List("");
  if (const auto* memory = dynamic_cast<const engine::MemoryFiles*>(&store))
    for (const auto& [file, content] : memory->files) files.push_back(file);
  // For example, "saves/one" is dropped and "one" stays.
  std::erase_if(files, [](const std::string& file) { return file.find('/') != file.npos; });
  return files;
}

}  // namespace platform
