#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "core/persistence/AesEncryption.h"
#include "core/persistence/SimpleEncryption.h"

namespace game {

struct CipherSettings;

// Enciphers saved values, their keys, and the shipped tables. Equal texts give equal results, which
// is how a saved key is found again. What cannot be read comes back absent; nothing throws.
class DataEncryption {
 public:
  enum ENCRYPTION_MODE : std::int32_t {
    MODE_0_NO_ENCRYPTION,
    MODE_1_MAXIMIZE_SPEED,
    MODE_2_BALANCE,
    MODE_3_MAXIMIZE_SECURITY,
  };

  explicit DataEncryption(const CipherSettings& settings, ENCRYPTION_MODE mode = MODE_2_BALANCE);

  std::optional<std::string> encrypt(std::string_view plain) const;
  std::optional<std::string> decrypt(std::string_view encrypted) const;
  // For the shipped tables: the digest behind the text is not compared.
  std::optional<std::string> decrypt2(std::string_view encrypted) const;

  static std::string hash(std::string_view text, ENCRYPTION_MODE mode);

 private:
  const ENCRYPTION_MODE encryptionMode_;
  const AesEncryption aesEncryption_;
  const SimpleEncryption simpleEncryption_;
};

}  // namespace game
