/*
 * Keeps files by relative path, either on disk below a root folder or in a map in memory. The disk
 * store passes each path through StaysInside before it touches the disk, and tells of failure by
 * its return value. OpenContent makes such a store for the folder beside the program.
 */
#include "engine/FileStore.h"

#include <SDL_filesystem.h>

#include <algorithm>
#include <fstream>
#include <iterator>

#include "engine/Log.h"

namespace engine {
namespace {

namespace fs = std::filesystem;

// Compares whole names: "a/../b" is refused although it would end inside, while "a/..b" passes.
bool StaysInside(const std::string& path) {
  const fs::path relative(path);
  return !relative.is_absolute() &&
         std::none_of(relative.begin(), relative.end(), [](const fs::path& p) { return p == ".."; });
}

}  // namespace

std::optional<std::string> DiskFiles::Read(const std::string& path) const {
  std::error_code error;
  if (!StaysInside(path) || !fs::is_regular_file(root / path, error)) return std::nullopt;
  std::ifstream file(root / path, std::ios::binary);
  const size_t size = fs::file_size(root / path, error);
  if (!file || error) return std::nullopt;
  std::string content(size, '\0');
  file.read(content.data(), static_cast<std::streamsize>(content.size()));
  // Cuts off the zeros left at the end if fewer bytes came than the size promised.
  content.resize(static_cast<size_t>(file.gcount()));
  return content;
}

bool DiskFiles::Write(const std::string& path, std::string_view content) {
  if (!StaysInside(path)) return false;
  std::error_code error;
  // The error is not looked at here: without the folder the draft cannot be opened, and the check
  // below catches that.
  fs::create_directories((root / path).parent_path(), error);
  // The draft lies beside its target, so the rename stays within one file system and the old file
  // remains whole until then.
  const fs::path draft = root / (path + ".new");
  {
    std::ofstream file(draft, std::ios::binary | std::ios::trunc);
    file.write(content.data(), static_cast<std::streamsize>(content.size()));
    // Pushes out buffered bytes, so that a full disk shows in the check that follows.
    file.flush();
    if (!file) {
      file.close();
      fs::remove(draft, error);
      Log::Error("cannot write ", (root / path).string());
      return false;
    }
  }
  fs::rename(draft, root / path, error);
  return !error;
}

bool DiskFiles::Exists(const std::string& path) const {
  std::error_code error;
  return StaysInside(path) && fs::is_regular_file(root / path, error);
}

std::vector<std::string> DiskFiles::List(const std::string& folder) const {
  std::vector<std::string> found;
  std::error_code error;
  if (!StaysInside(folder)) return found;
  // A missing folder sets the error at once, and the list stays empty.
  for (fs::recursive_directory_iterator entry(root / folder, error), end; !error && entry != end;
       entry.increment(error))
    if (entry->is_regular_file(error))
      found.push_back(entry->path().lexically_relative(root).string());
  // Directories are walked in no fixed order.
  std::sort(found.begin(), found.end());
  return found;
}

std::shared_ptr<FileStore> OpenContent() {
  const std::unique_ptr<char, decltype(&SDL_free)> folder(SDL_GetBasePath(), &SDL_free);
  return std::make_shared<DiskFiles>(fs::path(folder.get()) / "content");
}

std::optional<std::string> MemoryFiles::Read(const std::string& path) const {
  const auto file = files.find(path);
  return file == files.end() ? std::nullopt : std::optional(file->second);
}

bool MemoryFiles::Write(const std::string& path, std::string_view content) {
  files[path] = content;
  return true;
}

std::vector<std::string> MemoryFiles::List(const std::string& folder) const {
  std::vector<std::string> found;
  // The map is ordered by path, so the result is sorted already. The added slash keeps "maps2/a"
  // out of the list of "maps".
  for (const auto& [path, content] : files)
    if (path.starts_with(folder + "/")) found.push_back(path);
  return found;
}

}  // namespace engine
