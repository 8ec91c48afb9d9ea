#pragma once

#include <string>
#include <string_view>

namespace game {

// Digests as lower-case hexadecimal digits.
class HashHelper {
 public:
  // Of the low byte of each UTF-16 unit, not of the UTF-8 bytes: stored values carry this digest.
  static std::string md5(std::string_view text);
  static std::string md5OfBytes(std::string_view bytes);
  static std::string sha256(std::string_view text);
};

}  // namespace game
