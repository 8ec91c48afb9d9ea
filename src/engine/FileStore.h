#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Files by relative path with '/' between names. A path that leads outside the store is refused.
class FileStore {
 public:
  virtual ~FileStore() = default;
  virtual std::optional<std::string> Read(const std::string& path) const = 0;
  // Replaces the file whole or not at all; false when it could not be written.
  virtual bool Write(const std::string& path, std::string_view content) = 0;
  virtual bool Exists(const std::string& path) const = 0;
  // The files below a folder, sorted, with their full paths.
  virtual std::vector<std::string> List(const std::string& folder) const = 0;
};

class DiskFiles : public FileStore {
 public:
  explicit DiskFiles(std::filesystem::path root) : root(std::move(root)) {}
  std::optional<std::string> Read(const std::string& path) const override;
  bool Write(const std::string& path, std::string_view content) override;
  bool Exists(const std::string& path) const override;
  std::vector<std::string> List(const std::string& folder) const override;

  const std::filesystem::path root;
};

// The game's content: the folder "content" that the build makes beside the program.
std::shared_ptr<FileStore> OpenContent();

class MemoryFiles : public FileStore {
 public:
  std::optional<std::string> Read(const std::string& path) const override;
  bool Write(const std::string& path, std::string_view content) override;
  bool Exists(const std::string& path) const override { return files.contains(path); }
  std::vector<std::string> List(const std::string& folder) const override;

  std::map<std::string, std::string> files;
};

}  // namespace engine
