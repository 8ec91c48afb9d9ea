#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace game {

// A fast, weak disguise: a digest, then the text's units as numbers, "digest;,place;,n;,n;,".
class SimpleEncryption {
 public:
  SimpleEncryption(std::string password, std::int32_t xorKey)
      : password_(std::move(password)), xorKey_(xorKey) {}
  std::string encrypt(std::string_view plain) const;
  std::optional<std::string> decrypt(std::string_view encrypted) const;

 private:
  std::string Digest(std::string_view plain) const;
  const std::string password_;
  const std::int32_t xorKey_;
};

}  // namespace game
