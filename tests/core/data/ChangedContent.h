/*
 * Wraps another file store so that a test can replace or remove single files without touching the
 * original. Read looks in the changes first and falls back to the wrapped store.
 */
#pragma once

#include <memory>

#include "core/Game.h"
#include "engine/FileStore.h"

namespace game {

// The game's content, some of whose files are others or missing.
class ChangedContent : public FileStore {
 public:
  explicit ChangedContent(std::shared_ptr<FileStore> content) : content_(std::move(content)) {}

  // Maps a path to its new text, or to nullopt for a file that is to seem missing.
  std::map<std::string, std::optional<std::string>> changes;

  std::optional<std::string> Read(const std::string& path) const override {
    const auto change = changes.find(path);
    return change != changes.end() ? change->second : content_->Read(path);
  }
  bool Write(const std::string&, std::string_view) override { return false; }
  bool Exists(const std::string& path) const override { return Read(path).has_value(); }
  // Changes do not show here: a removed file is still listed and an added one is not.
  std::vector<std::string> List(const std::string& folder) const override {
    return content_->List(folder);
  }

 private:
  const std::shared_ptr<FileStore> content_;
};

}  // namespace game
