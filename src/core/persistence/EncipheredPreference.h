#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace game {

// A text in the preferences whose key and content are both enciphered.
class EncipheredPreference {
 public:
  explicit EncipheredPreference(std::string_view tag);
  bool Exists() const;
  // Absent when it is damaged, which the log tells under the name `tag`.
  std::optional<std::string> Read(std::string_view tag) const;
  void Write(std::string_view text);

 private:
  const std::string encryptedTag_;
};

}  // namespace game
