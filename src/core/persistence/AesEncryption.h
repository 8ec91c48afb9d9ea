#pragma once

#include <array>
#include <optional>
#include <string>
#include <string_view>

namespace game {

// AES-256 in blocks chained from a fixed start, written as Base64.
class AesEncryption {
 public:
  AesEncryption(std::string_view password, std::string_view salt);
  std::optional<std::string> Encipher(std::string_view plain) const;
  std::optional<std::string> Decipher(std::string_view base64) const;

 private:
  static constexpr size_t kKeySize = 32;     // bytes
  static constexpr size_t kVectorSize = 16;  // bytes
  // The key, and behind it the vector that the chain starts from.
  std::array<unsigned char, kKeySize + kVectorSize> keyAndVector_{};
};

}  // namespace game
