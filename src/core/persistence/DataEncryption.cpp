/*
 * Chooses by mode how a text is stored: unchanged, through SimpleEncryption, or as AES cipher text
 * in Base64, a semicolon and a digest of the plain text. decrypt reverses this and compares the
 * digest, while decrypt2 leaves the comparison out. Reading needs the settings and the mode that
 * the text was written with.
 */
#include "core/persistence/DataEncryption.h"

#include "core/persistence/CipherSettings.h"
#include "core/persistence/HashHelper.h"

namespace game {

DataEncryption::DataEncryption(const CipherSettings& settings, ENCRYPTION_MODE mode)
    : encryptionMode_(mode),
      aesEncryption_(settings.password, settings.salt),
      simpleEncryption_(settings.password, settings.xorKey) {}

std::optional<std::string> DataEncryption::encrypt(std::string_view plain) const {
  if (plain.empty() || encryptionMode_ == MODE_0_NO_ENCRYPTION) return std::string(plain);
  if (encryptionMode_ == MODE_1_MAXIMIZE_SPEED) return simpleEncryption_.encrypt(plain);
  const std::optional<std::string> enciphered = aesEncryption_.Encipher(plain);
  if (!enciphered) return std::nullopt;
  // In mode 2 a plain text of 5 bytes gives 24 Base64 characters, the semicolon and 32 MD5 digits,
  // 57 characters together.
  return *enciphered + ";" + hash(plain, encryptionMode_);
}

std::optional<std::string> DataEncryption::decrypt(std::string_view encrypted) const {
  if (encrypted.empty() || encryptionMode_ == MODE_0_NO_ENCRYPTION) return std::string(encrypted);
  if (encryptionMode_ == MODE_1_MAXIMIZE_SPEED) return simpleEncryption_.decrypt(encrypted);
  const std::optional<std::string> plain = decrypt2(encrypted);
  if (!plain) return std::nullopt;
  // decrypt2 has succeeded, so there is a semicolon. Base64 contains none, which makes the first
  // one the separator.
  const std::string_view digest = encrypted.substr(encrypted.find(';') + 1);
  return hash(*plain, encryptionMode_) == digest ? plain : std::nullopt;
}

// Goes through AES whatever the mode is.
std::optional<std::string> DataEncryption::decrypt2(std::string_view encrypted) const {
  if (encrypted.empty()) return "";
  const size_t separator = encrypted.find(';');
  if (separator == encrypted.npos) return std::nullopt;
  return aesEncryption_.Decipher(encrypted.substr(0, separator));
}

std::string DataEncryption::hash(std::string_view text, ENCRYPTION_MODE mode) {
  switch (mode) {
    case MODE_0_NO_ENCRYPTION:
      return "";
    case MODE_3_MAXIMIZE_SECURITY:
      return HashHelper::sha256(text);
    default:
      return HashHelper::md5(text);
  }
}

}  // namespace game
