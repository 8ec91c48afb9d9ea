#pragma once

#include <string>

namespace platform {

struct SharedFile {
  std::string message, path, link, subject, type;
  bool showsChooser = true;
  std::string chooserTitle;
};

// Hands a file to another application of the player's choice. A desktop has no such thing.
class ShareSheet {
 public:
  virtual ~ShareSheet() = default;
  virtual bool IsAvailable() const { return false; }
  virtual void Open(const SharedFile&) {}
};

}  // namespace platform
