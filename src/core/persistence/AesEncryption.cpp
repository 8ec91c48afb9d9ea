/*
 * Turns text into AES-256-CBC cipher text in Base64 and back, through OpenSSL. The constructor
 * derives the key and the start vector once; Encipher runs the cipher and then encodes, Decipher
 * decodes and then runs it the other way. As the vector is fixed for an object, equal texts give
 * equal results. A failed run or unreadable Base64 comes back as absent, while the constructor
 * throws.
 */
#include "core/persistence/AesEncryption.h"

#include <openssl/evp.h>

#include <memory>
#include <stdexcept>

namespace game {
namespace {

constexpr int kIterations = 10;    // as few as they are, files made with them must stay readable
constexpr size_t kBlockSize = 16;  // bytes

std::string ToBase64(std::string_view bytes) {
  // Three bytes become four characters, rounded up: 16 bytes need 24, and one more for the closing
  // zero. The encoder returns 24, so the resize drops that zero.
  std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');  // the encoder ends it with a zero
  text.resize(EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()),
                              reinterpret_cast<const unsigned char*>(bytes.data()),
                              static_cast<int>(bytes.size())));
  return text;
}

std::optional<std::string> FromBase64(std::string_view text) {
  std::string bytes(text.size() / 4 * 3, '\0');
  const int size = EVP_DecodeBlock(reinterpret_cast<unsigned char*>(bytes.data()),
                                   reinterpret_cast<const unsigned char*>(text.data()),
                                   static_cast<int>(text.size()));
  if (size < 0 || text.size() % 4 != 0) return std::nullopt;
  // The decoder counts the padding as data.
  const size_t padding = text.ends_with("==") ? 2 : text.ends_with('=') ? 1 : 0;
  // 24 characters that end in "==" decode to 18 bytes; less 2 for the padding, that leaves the 16
  // that were encoded.
  bytes.resize(static_cast<size_t>(size) - padding);
  return bytes;
}

using CipherRun = std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)>;

// The numbers are what EVP_CipherInit_ex takes as its last argument.
enum class Direction { Decipher = 0, Encipher = 1 };

std::optional<std::string> Run(Direction direction, std::string_view in, const unsigned char* key,
                               const unsigned char* vector) {
  const CipherRun run(EVP_CIPHER_CTX_new(), &EVP_CIPHER_CTX_free);
  // Enciphering pads by 1 to 16 bytes, so one more block is room enough: 5 bytes become 16, and 16
  // become 32.
  std::string out(in.size() + kBlockSize, '\0');
  unsigned char* const start = reinterpret_cast<unsigned char*>(out.data());
  int size = 0;
  int lastSize = 0;
  // Each step needs the one before it, and the chain stops at the first failure. The final step
  // writes behind what the update wrote; when deciphering, it fails on an incomplete block or bad
  // padding.
  const bool works =
      run &&
      EVP_CipherInit_ex(run.get(), EVP_aes_256_cbc(), nullptr, key, vector,
                        static_cast<int>(direction)) &&
      EVP_CipherUpdate(run.get(), start, &size, reinterpret_cast<const unsigned char*>(in.data()),
                       static_cast<int>(in.size())) &&
      EVP_CipherFinal_ex(run.get(), start + size, &lastSize);
  if (!works) return std::nullopt;
  out.resize(static_cast<size_t>(size + lastSize));
  return out;
}

}  // namespace

AesEncryption::AesEncryption(std::string_view password, std::string_view salt) {
  // One derivation fills all 48 bytes, 32 of key and then 16 of vector. Another password, salt or
  // iteration count changes both, and texts made before can no longer be read.
  if (!PKCS5_PBKDF2_HMAC_SHA1(password.data(), static_cast<int>(password.size()),
                              reinterpret_cast<const unsigned char*>(salt.data()),
                              static_cast<int>(salt.size()), kIterations,
                              static_cast<int>(keyAndVector_.size()), keyAndVector_.data()))
    throw std::runtime_error("no cipher key can be derived");
}

std::optional<std::string> AesEncryption::Encipher(std::string_view plain) const {
  const auto bytes =
      Run(Direction::Encipher, plain, keyAndVector_.data(), keyAndVector_.data() + kKeySize);
  return bytes ? std::optional(ToBase64(*bytes)) : std::nullopt;
}

std::optional<std::string> AesEncryption::Decipher(std::string_view base64) const {
  const auto bytes = FromBase64(base64);
  if (!bytes) return std::nullopt;
  return Run(Direction::Decipher, *bytes, keyAndVector_.data(), keyAndVector_.data() + kKeySize);
}

}  // namespace game
