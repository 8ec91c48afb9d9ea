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
  std::optional<std::string> Read()
      const;  // absent when it was damaged or written by another cipher
  void Write(std::string_view text);

 private:
  const std::string encryptedTag_;
};

}  // namespace game
